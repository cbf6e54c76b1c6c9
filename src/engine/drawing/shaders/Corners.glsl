// The colours of the corners alone, without a picture.
vec4 Shade() {
    return color;
}
