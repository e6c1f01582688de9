in vec2 at;
in vec4 tint;

uniform sampler2D shapes;

out vec4 result;

void main() { result = texture(shapes, at).r * tint; }
