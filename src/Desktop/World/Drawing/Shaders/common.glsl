// The curve that keeps bright light from turning flat white.
vec3 tone(vec3 x) { return clamp(x * (2.51 * x + .03) / (x * (2.43 * x + .59) + .14), 0., 1.); }

// Lamps that move: muzzle flashes, alarms, explosions.
uniform int lightCount;
uniform vec4 lightPlace[10];  // and in w how far it reaches
uniform vec3 lightColour[10];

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
