// The net of lines under a chapter's map, over which waves of light run.
uniform vec4 _BaseColor = vec4(0.0);
uniform vec4 _ProxColor = vec4(0.0);
uniform vec4 _WarpColor = vec4(0.0);

vec4 Shade() {
    vec2 gap = abs(fract(place / 1100.0) - 0.5) * 1100.0;
    float line = 1.0 - smoothstep(4.0, 16.0, min(gap.x, gap.y));
    float knot = 1.0 - smoothstep(16.0, 44.0, length(gap));
    float wave = pow(0.5 + 0.5 * sin((place.y - abs(place.x) * 0.4) / 1500.0 - time * 0.7), 8.0);
    vec3 lines = _BaseColor.rgb * _BaseColor.a + _WarpColor.rgb * _WarpColor.a * wave * 0.4;
    return vec4(lines * line + _ProxColor.rgb * _ProxColor.a * knot, 0.0);
}
