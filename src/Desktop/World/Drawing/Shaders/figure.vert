layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normal;
layout(location = 2) in vec4 colour;      // w: how open the place is to the light
layout(location = 3) in vec4 kind;        // x: joint, y: how much it glows by itself

uniform mat4 camera;
// Several people of a kind, each with seven values of its own and three for each joint: see Crowd.
uniform vec4 people[224];
uniform int valuesEach;
uniform vec4 sky[5];
uniform vec3 toViewer;

out vec3 shown;
out float glow;
flat out float opacity;

void main() {
    int person = gl_InstanceID * valuesEach, joint = person + 7 + int(kind.x * 255. + .5) * 3;
    vec4 place = vec4(position, 1);
    vec3 point = vec3(dot(people[joint], place), dot(people[joint + 1], place), dot(people[joint + 2], place));
    vec3 n = normalize(vec3(dot(people[joint].xyz, normal.xyz), dot(people[joint + 1].xyz, normal.xyz), dot(people[joint + 2].xyz, normal.xyz)));
    gl_Position = camera * vec4(point, 1);

    vec3 paint = colour.rgb * colour.rgb * people[person].rgb;
    vec3 share = n * n;
    vec3 lamps = people[person + (n.x > 0. ? 1 : 2)].rgb * share.x + people[person + (n.y > 0. ? 3 : 4)].rgb * share.y
        + people[person + (n.z > 0. ? 5 : 6)].rgb * share.z;
    float outside = people[person + 1].w;
    // A weak light from the front left keeps faces readable everywhere.
    float front = max(0., dot(n, vec3(-.45, .4, -.8)));
    vec3 around = mix(vec3(.08, .085, .11), sky[0].rgb, outside) * (.7 + .3 * n.y);
    vec3 beam = vec3(.21) * front + sky[1].rgb * outside * (.35 * max(0., dot(n, sky[2].xyz)) + .16 * front);
    float edge = pow(1. - clamp(dot(n, toViewer), 0., 1.), 2.5) * (.4 + .6 * clamp(n.y + .4, 0., 1.));
    vec3 light = (lamps + around + beam) * colour.a;
    float emission = kind.y * 6.;
    shown = paint * light + mix(vec3(.28, .27, .31), sky[3].rgb * 1.6 + .1, outside) * edge * colour.a * (.35 + .65 * paint) + paint * emission * 1.8;
    shown += people[person + 2].w;
    float fog = clamp((point.z - sky[3].w) * sky[4].x, 0., .93) * outside;
    shown = mix(shown, sky[3].rgb, fog * fog * (3. - 2. * fog));
    glow = clamp(emission * .5, 0., 1.);
    opacity = people[person].a;
}
