precision mediump float;

uniform sampler2D u_texture;
uniform sampler2D u_texture1;   // what was painted

varying lowp vec4 v_color;
varying mediump vec2 v_texCoord;

// The painted layer over the picture, inside the picture's outline.
void main() {
    vec4 picture = texture2D(u_texture, v_texCoord);
    vec4 layer = texture2D(u_texture1, v_texCoord);
    gl_FragColor = (layer * picture.a + picture * (1.0 - layer.a)) * v_color;
}
