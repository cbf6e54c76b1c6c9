#version 330 core
// What every shader can read. All colours are premultiplied; a light that only adds has alpha 0.
in vec2 uv;        // the place on the page of the picture
in vec2 place;     // the place on the object, on a second picture, or the two travelling values
in vec4 color;     // the colour of the object
uniform sampler2D picture;
uniform float time; // seconds, scaled
out vec4 result;
