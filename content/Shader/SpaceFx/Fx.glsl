// A sprite that can glow and fade by its material.
// travelling: _Alpha=1 _Glow=1
vec4 Shade() {
    vec4 c = texture(picture, uv) * color * place.x;
    return vec4(c.rgb * place.y, c.a);
}
