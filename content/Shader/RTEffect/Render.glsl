// Shows a picture of one channel in the colour of the material.
vec4 Shade() {
    return color * texture(picture, uv).r;
}
