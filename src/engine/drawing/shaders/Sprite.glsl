vec4 Shade() {
    return texture(picture, uv) * color;
}
