layout(location = 0) in vec2 corner;

// Where the lines of sight begin and how they run: in the picture's lower left corner, and what right and up add.
uniform vec3 begin[3];
uniform vec3 way[3];

uniform vec2 rows;            // depth of the nearest and of the farthest houses

const float planes[5] = float[](1., 1., .6, .27, 0.);

out vec2 reached[5];          // the places on planes of these depths, still to be divided by "depth"
out float depth;

void main() {
    vec2 at = corner * .5 + .5;
    vec3 from = begin[0] + begin[1] * at.x + begin[2] * at.y;
    vec3 sight = way[0] + way[1] * at.x + way[2] * at.y;
    depth = sight.z;
    for (int i = 0; i < 5; i++) reached[i] = from.xy * sight.z + sight.xy * (mix(rows.x, rows.y, planes[i]) - from.z);
    // As far away as anything can be: only what nothing covers is drawn.
    gl_Position = vec4(corner, 1, 1);
}
