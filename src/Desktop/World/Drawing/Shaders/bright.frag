in vec2 at;

uniform sampler2D source;
uniform vec2 pixel;

out vec4 result;

// What glows by itself, and a little of what is nearly white.
void main() {
    vec3 sum = vec3(0);
    for (int y = 0; y < 2; y++)
        for (int x = 0; x < 2; x++) {
            vec4 colour = texture(source, at + (vec2(x, y) * 2. - 1.) * pixel);
            float brightest = max(colour.r, max(colour.g, colour.b));
            sum += colour.rgb * colour.rgb * (colour.a + .5 * smoothstep(.72, 1., brightest));
        }
    result = vec4(sum * .25, 1);
}
