// The shape of whatever is drawn, in one value; lights that only add leave none.
vec4 Shade() {
    return vec4(smoothstep(0.3, 0.7, texture(picture, uv).a * color.a));
}
