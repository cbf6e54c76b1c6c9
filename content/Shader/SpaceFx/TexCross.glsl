// Two pictures on one surface, each with its own uv.
uniform sampler2D _SecondTex;

vec4 Shade() {
    return texture(picture, uv) * texture(_SecondTex, vec2(place.x, 1.0 - place.y)) * color * 2.0;
}
