// Halves a picture, and keeps what is brighter than most of it; covers what was there.
vec4 Shade() {
    vec2 away = 0.5 / vec2(textureSize(picture, 0));
    vec3 sum = vec3(0.0);
    for (int i = 0; i < 4; i++) {
        vec3 light = texture(picture, uv + away * (vec2(i & 1, i >> 1) * 2.0 - 1.0)).rgb;
        sum += light * smoothstep(0.55, 1.0, max(light.r, max(light.g, light.b)));
    }
    return vec4(sum * 0.1, 1.0);
}
