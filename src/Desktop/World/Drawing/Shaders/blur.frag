in vec2 at;

uniform sampler2D source;
uniform vec2 pixel;

out vec4 result;

void main() {
    const float weights[4] = float[](.17, .12, .07, .04);
    vec3 sum = texture(source, at).rgb * .2;
    for (int i = 0; i < 4; i++) {
        vec2 step = pixel * (float(i) * 2. + 1.5);
        sum += (texture(source, at + step).rgb + texture(source, at - step).rgb) * weights[i];
    }
    result = vec4(sum, 1);
}
