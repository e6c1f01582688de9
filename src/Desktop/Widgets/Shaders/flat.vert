layout(location = 0) in vec2 place;
layout(location = 1) in vec2 onTexture;
layout(location = 2) in vec4 colour;
layout(location = 3) in vec4 kind;        // how grey it is; whether it is a letter
uniform vec2 pixels;
out vec2 uv;
out vec4 tint;
out vec2 greyLetter;

void main() {
    uv = onTexture;
    tint = colour;
    greyLetter = kind.xy;
    gl_Position = vec4(place.x / pixels.x * 2. - 1., 1. - place.y / pixels.y * 2., 0., 1.);
}
