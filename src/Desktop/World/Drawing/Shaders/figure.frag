in vec3 shown;
in float glow;

uniform vec4 person[9];

out vec4 result;

void main() {
    result = vec4(sqrt(tone(shown)), glow);
#ifdef SEE_THROUGH
    result.a = person[0].a;
#endif
}
