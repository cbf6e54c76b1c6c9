// Spreads a picture along one direction; covers what was there.
uniform vec2 _Step = vec2(0.0, 0.0);

vec4 Shade() {
    vec3 sum = texture(picture, uv).rgb;
    for (int i = 1; i <= 2; i++) {
        vec2 away = _Step * (float(i) * 1.5);
        sum += (texture(picture, uv + away).rgb + texture(picture, uv - away).rgb) * exp(-float(i * i) / 2.25);
    }
    return vec4(sum / 2.62, 1.0);
}
