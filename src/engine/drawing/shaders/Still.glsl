// A picture that has a pixel for each of the window's; covers what was there.
vec4 Shade() {
    return vec4(texelFetch(picture, ivec2(uv * vec2(textureSize(picture, 0))), 0).rgb, 1.0);
}
