in vec2 at;

uniform sampler2D source;
uniform sampler2D glow;
uniform vec2 pixel;
uniform vec4 grade;           // colour of the darks, strength of the vignette
uniform vec2 film;            // grain, time

out vec4 result;

// The picture stands upright, the scene upside down, as the card paints it.
ivec2 spot() { return ivec2(gl_FragCoord.x, textureSize(source, 0).y - gl_FragCoord.y); }

float brightness(vec3 colour) { return dot(colour, vec3(.3, .59, .11)); }

// Green alone tells edges nearly as well. A single point is read much quicker than a mixture.
float green(ivec2 place) { return texelFetch(source, place, 0).g; }

// Softens edges along their own direction.
vec3 smoothed(vec3 colour) {
    float here = colour.g;
    ivec2 last = textureSize(source, 0) - 1, place = spot();
    ivec2 low = max(place - 1, 0), high = min(place + 1, last);
    float nw = green(ivec2(low.x, high.y)), ne = green(high), sw = green(low), se = green(ivec2(high.x, low.y));
    float darkest = min(here, min(min(nw, ne), min(sw, se))), brightest = max(here, max(max(nw, ne), max(sw, se)));
    if (brightest - darkest < .05) return colour;
    vec2 along = vec2((nw + ne) - (sw + se), (nw + sw) - (ne + se));
    along.x = -along.x;
    float scale = 1. / (min(abs(along.x), abs(along.y)) + max((nw + ne + sw + se) * .03, .008));
    along = clamp(along * scale, -6., 6.);
#ifdef QUICK
    // A processor reads a single point several times quicker than a mixture of four.
    ivec2 way = ivec2(round(along * .34));
    vec3 before = texelFetch(source, clamp(place - way, ivec2(0), last), 0).rgb, after = texelFetch(source, clamp(place + way, ivec2(0), last), 0).rgb;
    return colour * .5 + .25 * (before + after);
#else
    along *= pixel;
    vec3 narrow = .5 * (texture(source, at - along / 6.).rgb + texture(source, at + along / 6.).rgb);
    vec3 wide = narrow * .5 + .25 * (texture(source, at - along * .5).rgb + texture(source, at + along * .5).rgb);
    return wide.g < darkest || wide.g > brightest ? narrow : wide;
#endif
}

void main() {
    vec3 colour = smoothed(texelFetch(source, spot(), 0).rgb);
    colour += texture(glow, at).rgb * (1. - colour * .75);
    vec2 fromMiddle = at - .5;
    colour *= 1. - dot(fromMiddle, fromMiddle) * grade.w;
    float light = brightness(colour);
    colour = mix(colour, colour * grade.rgb, 1. - light);
    colour = mix(vec3(light), colour, 1.08);
    colour = colour * (.94 + .12 * colour) + .004;
    // A little noise keeps dark skies from showing bands.
    float noise = fract(52.983 * fract(dot(gl_FragCoord.xy + film.y * 61., vec2(.06711, .00584)))) - .5;
    result = vec4(colour + noise * (.005 + film.x * .12), 1);
}
