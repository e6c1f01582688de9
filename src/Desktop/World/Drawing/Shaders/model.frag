in vec3 paint;
in vec3 around;
in vec3 beam;
in vec2 patternAt;
in vec2 tileAt;
in vec2 lightAt;
in vec4 glowFog;
in vec3 worldPoint;
in vec3 worldNormal;

uniform sampler2D patterns;
uniform sampler2D lights;
uniform vec4 thing[8];
uniform vec4 sky[5];

out vec4 result;

#ifdef WEATHER
// What the weather lays on all that lies open above ground: snow and drifting sand on whatever looks up, water that
// darkens everything and stands in the hollows. Returns how much of the sky a puddle shows here.
float cover(inout vec3 surface, float openness) {
    vec3 weather = sky[4].yzw * smoothstep(28.9, 29.5, worldPoint.y);
    if (weather.x + weather.y + weather.z < .01) return 0.;
    vec2 spot = fract(worldPoint.xz * vec2(.045, .11));
    float hollow = textureLod(patterns, (vec2(2., 3.) * 320. + 32.) / 1280. + spot * .2, 2.5).r;
    float open = smoothstep(.12, .4, openness), level = smoothstep(.3, .7, worldNormal.y) * open;
    surface = mix(surface, vec3(.74, .82, .95), clamp(weather.x * (level * (1.9 - 1.5 * hollow) + .1 * open), 0., 1.));
    surface = mix(surface, vec3(.50, .30, .13), clamp(weather.z * (level * (1.5 - 1.5 * hollow) + .22 * open), 0., 1.));
    surface *= 1. - .45 * weather.y * open;
    return weather.y * open * smoothstep(.955, .985, worldNormal.y) * smoothstep(.47, .43, hollow);
}
#endif

#if defined(FEWLIGHTS) || defined(MANYLIGHTS)
#define LIT
// Lamps that move: muzzle flashes, alarms, explosions.
uniform vec4 lightPlace[10];  // and in w how far it reaches
uniform vec3 lightColour[10];
#ifdef MANYLIGHTS
uniform int lightCount;
#else
// A processor that paints by itself reads them several times quicker when it knows beforehand how many there are.
const int lightCount = 4;
#endif

vec3 movingLight(vec3 point, vec3 normal) {
    vec3 sum = vec3(0);
    for (int i = 0; i < lightCount; i++) {
        vec3 way = lightPlace[i].xyz - point;
        float squared = dot(way, way), reach = lightPlace[i].w;
        float fade = max(0., 1. - squared / (reach * reach));
        float slant = max(0., dot(normal, way) * inversesqrt(squared + .0001));
        // Distances count in metres, as in the baked light.
        sum += lightColour[i] * (fade * fade * (.25 + .75 * slant) / (.5 + squared * .137));
    }
    return sum;
}
#endif

void main() {
    float grain = textureLod(patterns, tileAt + fract(patternAt) * .2, glowFog.w).r;
    vec3 surface = paint * (grain * grain * 4.);
    vec4 baked = texture(lights, lightAt);
    vec3 ember = vec3(0);
#ifdef WEATHER
    float puddle = cover(surface, baked.a);
#endif
#ifdef DAMAGE
    float built = thing[3].y, damage = thing[3].z;
    // The baked shadows belong to furniture that isn't there yet.
    if (built < 1.) baked = mix(max(baked, vec4(.27, .25, .23, .7)), vec4(.4, .36, .32, .8), .6);
    if (damage > 0.) {
        vec2 spot = fract(worldPoint.xy * .085 + worldPoint.z * .05);
        float stain = textureLod(patterns, (vec2(2., 3.) * 320. + 32.) / 1280. + spot * .2, 2.5).r;
        float burnt = .34 + .12 * damage;
        surface *= 1. - .86 * smoothstep(burnt + .05, burnt - .03, stain);
        ember = vec3(1., .3, .06) * (.34 * damage * smoothstep(.008, 0., abs(stain - burnt + .012)));
    }
#endif
    vec3 light = baked.rgb * baked.rgb * thing[7].rgb + around * baked.a + beam * (baked.a * baked.a);
#ifdef LIT
    light += movingLight(worldPoint, normalize(worldNormal)) * (.35 + .65 * baked.a);
#endif
    vec3 shown = surface * (light + glowFog.x) + ember;
#ifdef WEATHER
    shown = mix(shown, sky[3].rgb * .62 + vec3(.01, .02, .03), puddle * .72);
#endif
    shown = mix(shown, sky[3].rgb, glowFog.z);
    result = vec4(sqrt(tone(shown)), glowFog.y);
#ifdef OPACITY
    result = vec4(result.rgb, thing[4].a);
#endif
}
