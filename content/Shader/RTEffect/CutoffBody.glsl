// Wipes out what lies behind a shape.
vec4 Shade() {
    return vec4(0.0, 0.0, 0.0, texture(picture, uv).r);
}
