precision mediump float;

uniform sampler2D u_texture;
uniform vec2 resolution;   // of the texture, in pixels

varying lowp vec4 v_color;
varying mediump vec2 v_texCoord;

const vec3 kRim = vec3(1.0, 0.95, 0.65);
const float kReach = 8.0;   // pixels

// A warm light that shines out behind the picture and lifts its edge.
void main() {
    vec4 color = texture2D(u_texture, v_texCoord);
    vec2 pixel = kReach / resolution;
    float near = 0.0;
    for (int i = 0; i < 8; ++i) {
        float angle = float(i) * 0.7853982;
        near += texture2D(u_texture, v_texCoord + vec2(cos(angle), sin(angle)) * pixel).a;
    }
    near /= 8.0;
    float outside = min(4.0 * near, 1.0) * (1.0 - color.a);
    float inside = (1.0 - near) * color.a;
    vec4 lit = vec4(color.rgb + kRim * (outside + 0.6 * inside) + 0.08 * color.a, max(color.a, outside));
    gl_FragColor = min(lit, vec4(lit.a)) * v_color;
}
