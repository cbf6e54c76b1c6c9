// A dark cover with two holes; centres and sizes count in units of the cover.
uniform vec4 _Center = vec4(0.0, 0.0, 0.0, 0.0);
uniform vec4 _Center2 = vec4(0.0, 0.0, 0.0, 0.0);
uniform float _Width = 10000.0;
uniform float _Height = 10000.0;
uniform float _Width2 = 0.0;
uniform float _Height2 = 0.0;

// The sizes leave room for a round hole. This one has corners, so it can sit closer and leave the neighbours dark.
const float closeness = 0.75;

// 0 in the hole, 1 outside, with an edge that is soft over some units.
float Outside(vec2 center, vec2 size) {
    if (size.x <= 0.0 || size.y <= 0.0) return 1.0;
    size *= closeness;
    vec2 reach = abs(place - center) / size;
    float corner = pow(pow(reach.x, 8.0) + pow(reach.y, 8.0), 0.125);
    return smoothstep(1.0, 1.0 + 24.0 / min(size.x, size.y), corner);
}

vec4 Shade() {
    return texture(picture, uv) * color * Outside(_Center.xy, vec2(_Width, _Height)) * Outside(_Center2.xy, vec2(_Width2, _Height2));
}
