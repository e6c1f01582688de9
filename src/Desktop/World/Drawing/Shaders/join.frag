in vec2 at;

uniform sampler2D source;
uniform sampler2D wide;

out vec4 result;

// Narrow and wide glow in one, so that the last pass over the whole picture reads less.
void main() { result = vec4(texture(source, at).rgb * .4 + texture(wide, at).rgb * .6, 1); }
