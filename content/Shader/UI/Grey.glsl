// Takes the colour out of a picture, for what can't be used.
uniform float _Amount = 1.0;

vec4 Shade() {
    vec4 c = texture(picture, uv) * color;
    return vec4(mix(c.rgb, vec3(dot(c.rgb, vec3(0.3, 0.59, 0.11))) * 0.8, _Amount), c.a);
}
