in vec2 uv;
in vec4 tint;
in vec2 greyLetter;

uniform sampler2D picture;

out vec4 result;

void main() {
    vec4 c = texture(picture, uv);
    // Textures of letters hold nothing but opacity.
    c.a = mix(c.a, c.r, greyLetter.y);
    c *= tint;
    result = vec4(mix(c.rgb, vec3(dot(c.rgb, vec3(.3, .59, .11))), greyLetter.x), c.a);
}
