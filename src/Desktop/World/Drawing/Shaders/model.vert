layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normal;      // w: which step of the building it is, from 0 to 1
layout(location = 2) in vec4 colour;      // w: how much it glows by itself
layout(location = 3) in vec2 pattern;
layout(location = 4) in vec2 light;
layout(location = 5) in vec4 kind;        // x: tile of the pattern

uniform mat4 camera;
uniform vec4 thing[8];                    // see PlacedModel.Fill
uniform vec4 sky[5];                      // see Daylight.Values
uniform float patternDetail;

out vec3 paint;
out vec3 around;                          // light from all sides
out vec3 beam;                            // sun, moon, or the weak light that falls into every room
out vec2 patternAt;
out vec2 tileAt;
out vec2 lightAt;
out vec4 glowFog;                         // glow, glow mask, fog, detail of the pattern
out vec3 worldPoint;
out vec3 worldNormal;

void main() {
    float built = thing[3].y, power = thing[3].x;
    vec4 place = vec4(position, 1);
    // Parts drop into their place one after the other while a room is built.
    float settled = clamp((built * 1.06 - normal.w) * 16., 0., 1.);
    place.y += (1. - settled) * (1. - settled) * .6;
    worldPoint = vec3(dot(thing[0], place), dot(thing[1], place), dot(thing[2], place));
    worldNormal = normalize(vec3(dot(thing[0].xyz, normal.xyz), dot(thing[1].xyz, normal.xyz), dot(thing[2].xyz, normal.xyz)));
    gl_Position = settled > 0. ? camera * vec4(worldPoint, 1) : vec4(2, 2, 2, 1);

    paint = colour.rgb * colour.rgb * thing[4].rgb;
    float outside = max(thing[3].w, smoothstep(28.3, 30., worldPoint.y));
    float upward = .62 + .38 * worldNormal.y;
    around = mix(thing[5].rgb, sky[0].rgb, outside) * upward;
    beam = mix(thing[6].rgb * max(0., dot(worldNormal, vec3(-.45, .55, -.7))),
        sky[1].rgb * max(0., dot(worldNormal, sky[2].xyz)), outside);

    float emission = colour.a * 6.;
    float glow = min(emission, 2.2) * (.42 + .58 * worldNormal.z * worldNormal.z) * .85 * (.04 + .96 * power);
    // Haze lies low: what flies high above the roofs keeps its colours.
    float depth = clamp((worldPoint.z - sky[3].w) * sky[4].x, 0., .93) * outside * smoothstep(150., 80., worldPoint.y);
    // A floor seen nearly from the side needs a coarser pattern.
    float detail = patternDetail + 1.3 * abs(worldNormal.y);
    glowFog = vec4(glow, clamp(emission * power * .3, 0., 1.), depth * depth * (3. - 2. * depth), detail);
    patternAt = pattern;
    float tile = floor(kind.x * 255. + .5);
    tileAt = (vec2(mod(tile, 4.), floor(tile / 4.)) * 320. + 32.) / 1280.;
    lightAt = light;
}
