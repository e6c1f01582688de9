in vec3 shown;
in float glow;
flat in float opacity;

out vec4 result;

void main() {
    result = vec4(sqrt(tone(shown)), glow);
#ifdef SEE_THROUGH
    result.a = opacity;
#endif
}
