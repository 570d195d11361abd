precision mediump float;

uniform sampler2D u_texture;

varying lowp vec4 v_color;
varying mediump vec2 v_texCoord;

// Colours are premultiplied, so their weighted sum is the premultiplied grey.
void main() {
    vec4 color = texture2D(u_texture, v_texCoord) * v_color;
    gl_FragColor = vec4(vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114))), color.a);
}
