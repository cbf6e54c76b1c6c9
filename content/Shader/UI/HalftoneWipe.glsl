// A panel that comes out of growing dots, from its left edge on.
uniform float _HalftoneFade = 2.5;    // 0 nothing, 2.5 everything
uniform float _Width = 1080.0;        // of the panel

vec4 Shade() {
    float way = clamp(place.x / _Width + 0.5, 0.0, 1.0) * 1.5;
    return texture(picture, uv) * color * Dots(place, 28.0, clamp(_HalftoneFade - way, 0.0, 1.0));
}
