precision mediump float;

uniform sampler2D u_texture;
uniform sampler2D u_texture1;   // what was painted
uniform vec4 filter_color;      // what takes no paint

varying lowp vec4 v_color;
varying mediump vec2 v_texCoord;

// The painted layer over the picture, but for its frame.
void main() {
    vec4 picture = texture2D(u_texture, v_texCoord);
    vec4 layer = texture2D(u_texture1, v_texCoord);
    vec3 straight = picture.rgb / max(picture.a, 0.001);
    layer *= smoothstep(0.03, 0.1, distance(straight, filter_color.rgb));
    gl_FragColor = (layer * picture.a + picture * (1.0 - layer.a)) * v_color;
}
