// An engine flame on a quad whose upper edge is the nozzle.
uniform vec4 _ColorFlame = vec4(1.0, 1.0, 1.0, 1.0);
uniform vec4 _ColorGlow = vec4(0.3, 0.6, 1.0, 1.0);
uniform float _TexGlowVCount = 1.0;   // waves of the glow along the flame
uniform float _TexGlowVShift = 0.0;   // how far they have run, 0 to 1
uniform float _TexAnimFactor = 0.0;   // breathes between 0 and 1
uniform float _BrightnessFlame = 1.0;
uniform float _BrightnessGlow = 1.0;

vec4 Shade() {
    float side = abs(place.x * 2.0 - 1.0);
    float way = 1.0 - place.y;
    float flicker = Noise(vec2(place.x * 4.0, way * 3.0 - time * 9.0));
    float width = (1.0 - way) * mix(0.34, 0.4, _TexAnimFactor) + 0.02;
    float core = smoothstep(width, 0.0, side) * (0.8 + 0.4 * flicker) * smoothstep(0.0, 0.05, way);
    float waves = 0.75 + 0.25 * sin((way * _TexGlowVCount * 3.0 - _TexGlowVShift) * 6.2832);
    float glow = exp(-side * side * 7.0) * smoothstep(1.0, 0.86, side) * waves * smoothstep(0.0, 0.06, way);
    vec3 light = _ColorFlame.rgb * _ColorFlame.a * core * _BrightnessFlame + _ColorGlow.rgb * _ColorGlow.a * glow * _BrightnessGlow;
    return vec4(light * (1.0 - way) * color.rgb, 0.0);
}
