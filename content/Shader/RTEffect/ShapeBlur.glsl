// Widens a shape: each pixel takes the sum of four at a distance.
uniform float _Offset = 0.5;    // pixels

vec4 Shade() {
    vec2 away = _Offset * 0.6 / vec2(textureSize(picture, 0));
    float sum = 0.0;
    for (int i = 0; i < 4; i++) sum += textureLod(picture, uv + away * (vec2(i & 1, i >> 1) * 2.0 - 1.0), 0.0).r;
    return vec4(vec3(min(1.0, sum * 0.6)), 1.0);
}
