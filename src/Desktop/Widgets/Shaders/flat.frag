in vec2 uv;
in vec4 tint;
flat in int slot;
in float grey;
uniform sampler2D texture0, texture1, texture2;
out vec4 result;

// Samplers can't be chosen by a number that differs between pixels.
vec4 pick() {
#ifdef ONE_TEXTURE
    return texture(texture0, uv);
#else
    switch (slot) {
        case 0: return texture(texture0, uv);
        case 1: return texture(texture1, uv);
        default: return texture(texture2, uv);
    }
#endif
}

void main() {
    vec4 c = pick() * tint;
    result = vec4(mix(c.rgb, vec3(dot(c.rgb, vec3(.3, .59, .11))), grey), c.a);
}
