in vec2 reached[5];
in float depth;

uniform vec3 colours[4];      // high, middle, low, and the air between here and the horizon
uniform vec4 sun;             // place on the farthest plane, radius, how bright
uniform vec4 moon;
uniform vec3 moonColour;
uniform vec4 state;           // night, clouds, time, ground
uniform float townSize;
uniform float townLights;     // how many of its houses have power
uniform float skySize;
uniform vec2 flashAndEarth;    // lightning; 1 = seen from below the ground
uniform sampler2D town;       // four rows of houses, the farthest in red
uniform sampler2D clouds;     // body, lit edge, stars

out vec4 result;

float shine(float distance) { return 1. / (1. + distance * distance); }

void main() {
    float near = 1. / depth;
    vec2 point = reached[0] * near;
    float height = (point.y - state.w) / (95. * skySize);
    // The glow of the horizon reaches over the roofs.
    vec3 colour = mix(mix(colours[2], colours[1], smoothstep(.1, .46, height)), colours[0], smoothstep(.36, .88, height));
    colour += flashAndEarth.x * vec3(.35, .4, .55);

    // Whoever looks higher than the picture reaches sees it upside down.
    float high = clamp(height * .62, .004, 1.99);
    vec3 weather = texture(clouds, vec2(point.x / (230. * skySize) + state.z * .00022, clamp(abs(1. - high), .001, .996))).rgb;
    colour += weather.b * state.x * (1. - state.y) * .9 * smoothstep(.12, .5, height);

    float toSun = length(point - sun.xy), toMoon = length(point - moon.xy);
    // Screened, so that a bright sky keeps its blue.
    colour += (1. - colour * .8) * colours[2] * sun.w * (.5 * shine(toSun / (sun.z * 2.)) + .16 * shine(toSun / (sun.z * 9.)));
    colour = mix(colour, vec3(1., .95, .81), sun.w * smoothstep(sun.z * 1.07, sun.z * .93, toSun));
    colour += moonColour * moon.w * .3 * shine(toMoon / (moon.z * 2.6));
    vec2 spot = (point - moon.xy) / moon.z;
    float craters = smoothstep(.25, .2, length(spot - vec2(-.26, .22))) + smoothstep(.19, .14, length(spot - vec2(.3, -.18)))
        + smoothstep(.15, .1, length(spot - vec2(-.1, -.42))) + smoothstep(.13, .08, length(spot - vec2(.4, .36)));
    colour = mix(colour, moonColour * (1. - .2 * craters), moon.w * smoothstep(moon.z * 1.06, moon.z * .94, toMoon));

    // By day clouds are white, in the evening dark with a bright lower edge.
    float day = smoothstep(.35, .75, dot(colours[1], vec3(.33)));
    vec3 shade = mix(mix(colours[0], colours[1], .5), mix(colours[1], vec3(1), .55), day), edge = mix(colours[2], vec3(1), .15 + .6 * day);
    float cover = weather.r * (.7 + .3 * state.y);
    colour = mix(colour, shade, cover * .85);
    colour = mix(colour, edge, weather.g * .8 * (1. - .7 * state.y) * (1. - .75 * state.x));

    for (int row = 0; row < 4; row++) {
        vec2 place = reached[row + 1] * near;
        float up = (place.y - state.w) / (32. * townSize);
        float nearness = float(row) / 3.;
        if (up < 1.) {
            vec4 houses = texture(town, vec2(place.x / (128. * townSize) + .37 * float(row), 1. - clamp(up, .003, .997)));
            float body = houses[row];
            // The farther a row, the more of the evening lies before it; mist fills the streets.
            vec3 haze = mix(colours[3], colours[2], .5 - .2 * nearness);
            vec3 wall = mix(haze, mix(colours[3], colours[0], .62), .1 + .8 * nearness);
            wall = mix(wall, haze, .75 * smoothstep(.3, .0, up));
            vec3 window = mix(wall, mix(vec3(1., .75, .51), colours[0] * .3, state.x), .3);
            if (townLights > 0.) {
                float house = fract(sin(floor(place.x / (7. * townSize)) * 12.99 + float(row) * 4.1) * 4375.85);
                window = mix(window, vec3(1., .78, .42), step(house, townLights) * (.8 + .2 * nearness));
            }
            colour = mix(colour, mix(wall, window, smoothstep(.86, .97, body)), smoothstep(.1, .6, body));
        }
    }
    // Seen from a cave, there is only darkness below the road.
    float buried = flashAndEarth.y * smoothstep(1., -1., reached[4].y * near - state.w + 12.);
    result = vec4(mix(colour, vec3(.045, .05, .075), buried), 0);
}
