precision mediump float;

uniform sampler2D u_texture;
uniform sampler2D u_texture1;   // what was painted
uniform vec4 filter_color;      // of the picture's empty areas

varying lowp vec4 v_color;
varying mediump vec2 v_texCoord;

// The painted layer shows where the picture is empty; its lines stay on top.
void main() {
    vec4 picture = texture2D(u_texture, v_texCoord);
    vec4 layer = texture2D(u_texture1, v_texCoord);
    vec3 straight = picture.rgb / max(picture.a, 0.001);
    vec4 frame = picture * smoothstep(0.05, 0.25, distance(straight, filter_color.rgb));
    gl_FragColor = (frame + layer * (1.0 - frame.a)) * v_color;
}
