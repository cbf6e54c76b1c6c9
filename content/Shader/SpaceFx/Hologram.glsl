// A sprite as a hologram of running lines, which comes out of a pattern of dots.
uniform float _HologramFade = 1.0;              // 1 only the hologram, 0 only the sprite
uniform vec4 _HologramTint = vec4(0.3, 1.7, 3.0, 1.0);
uniform float _HologramLineFrequency = 4000.0;
uniform float _HologramDistortionOffset = 0.2;
uniform vec4 _HalftonePosition = vec4(0.0, 0.0, 0.0, 0.0);
uniform float _HalftoneFade = 0.0;              // from this distance on, in tens of units, everything is there
uniform float _HalftoneFadeWidth = 4.0;
uniform float _HalftoneInvert = 1.0;

vec4 Shade() {
    float lines = sin(place.y * _HologramLineFrequency / 2000.0 + time * 6.0);
    float jolt = step(0.93, Noise(vec2(place.y * 0.15, time * 7.0)));
    vec2 shift = dFdx(uv) * jolt * _HologramDistortionOffset * 14.0;
    vec4 plain = texture(picture, uv) * color;
    vec4 moved = texture(picture, uv + shift) * color;
    float light = dot(moved.rgb, vec3(0.3, 0.5, 0.2)) + 0.15 * moved.a;
    vec4 hologram = vec4(_HologramTint.rgb * light, moved.a * 0.35) * (0.65 + 0.35 * lines);
    float grown = (length(place * 0.1 - _HalftonePosition.xy) - _HalftoneFade) / max(_HalftoneFadeWidth, 0.01) + 1.0;
    if (_HalftoneInvert < 0.5) grown = 1.0 - grown;
    return mix(plain, hologram, _HologramFade) * Dots(place, 7.0, clamp(grown, 0.0, 1.0));
}
