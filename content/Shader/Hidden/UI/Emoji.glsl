// The icons of the older texts; an animated picture holds its frames side by side and repeats.
uniform float _CellAmount = 1.0;
uniform float _Speed = 1.0;
uniform float EMOJI_ANIMATION = 0.0;

vec4 Shade() {
    float frame = EMOJI_ANIMATION * floor(mod(time * _Speed, max(_CellAmount, 1.0)));
    return texture(picture, vec2((uv.x + frame) / max(_CellAmount, 1.0), uv.y)) * color;
}
