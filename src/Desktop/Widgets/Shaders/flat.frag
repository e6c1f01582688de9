in vec2 uv;
in vec4 tint;
in float grey;

uniform sampler2D picture;

out vec4 result;

void main() {
    vec4 c = texture(picture, uv) * tint;
    result = vec4(mix(c.rgb, vec3(dot(c.rgb, vec3(.3, .59, .11))), grey), c.a);
}
