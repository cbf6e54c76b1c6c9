// Keeps what is brighter than most of a picture; covers what was there.
vec4 Shade() {
    vec3 light = texture(picture, uv).rgb;
    float strength = max(light.r, max(light.g, light.b));
    return vec4(light * smoothstep(0.55, 1.0, strength) * 0.4, 1.0);
}
