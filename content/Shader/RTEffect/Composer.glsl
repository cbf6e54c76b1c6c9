// Gives a line crisp edges; covers what was there.
vec4 Shade() {
    return vec4(vec3(smoothstep(0.1, 0.9, texture(picture, uv).r)), 1.0);
}
