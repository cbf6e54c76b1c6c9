#version 330 core
// What every shader can read. All colours are premultiplied; a light that only adds has alpha 0.
in vec2 uv;        // the place on the page of the picture
in vec2 place;     // on sprites the place in units of the object, on meshes their second uv or else their first
centroid in vec4 color; // the colour of the object
uniform sampler2D picture;
uniform float time; // seconds, scaled
out vec4 result;

float Noise(vec2 at) {
    vec2 cell = floor(at), part = fract(at);
    part = part * part * (3.0 - 2.0 * part);
    vec4 corners = fract(sin(vec4(0.0, 1.0, 57.0, 58.0) + dot(cell, vec2(1.0, 57.0))) * 43758.5453);
    return mix(mix(corners.x, corners.y, part.x), mix(corners.z, corners.w, part.x), part.y);
}

// A pattern of dots that have grown over a part of the surface: 0 nothing, 1 everything.
float Dots(vec2 at, float size, float grown) {
    float reach = length(fract(at / size) - 0.5) * 1.42;
    return smoothstep(reach - 0.1, reach + 0.1, grown * 1.2 - 0.1);
}
