// Softens a picture: each pixel takes the mean of four at a distance. The reach keeps the glow of a small ship inside its picture.
uniform float _Offset = 0.5;    // pixels

vec4 Shade() {
    vec2 away = _Offset * 0.25 / vec2(textureSize(picture, 0));
    float sum = 0.0;
    for (int i = 0; i < 4; i++) sum += textureLod(picture, uv + away * (vec2(i & 1, i >> 1) * 2.0 - 1.0), 0.0).r;
    return vec4(vec3(sum * 0.265), 1.0);
}
