#version 330 core
layout(location = 0) in vec3 cornerPosition;
layout(location = 1) in vec2 cornerUv;
layout(location = 2) in vec2 cornerPlace;
layout(location = 3) in vec4 cornerColor;
uniform mat4 view;
out vec2 uv;
out vec2 place;
// Only so that it shares no register with the others: a driver that draws in software would mix up its parts.
centroid out vec4 color;

void main() {
    uv = cornerUv;
    place = cornerPlace;
    color = cornerColor * 8.0;
    gl_Position = view * vec4(cornerPosition, 1.0);
}
