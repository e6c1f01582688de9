layout(location = 0) in vec3 position;
layout(location = 1) in vec2 texturePlace;
layout(location = 2) in vec4 colour;

uniform mat4 camera;

out vec2 at;
out vec4 tint;

void main() {
    at = texturePlace;
    tint = colour;
    gl_Position = camera * vec4(position, 1);
}
