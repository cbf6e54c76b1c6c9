// Spreads a picture along one direction; covers what was there.
uniform vec2 _Step = vec2(0.0, 0.0);

vec4 Shade() {
    vec3 sum = texture(picture, uv).rgb;
    for (int i = 1; i <= 5; i++) {
        vec2 away = _Step * (float(i) * 1.5);
        sum += (texture(picture, uv + away).rgb + texture(picture, uv - away).rgb) * exp(-float(i * i) / 9.0);
    }
    return vec4(sum / 5.27, 1.0);
}
