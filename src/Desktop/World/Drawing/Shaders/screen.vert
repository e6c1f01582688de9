layout(location = 0) in vec2 corner;

out vec2 at;

void main() {
    at = corner * .5 + .5;
#ifdef UPRIGHT
    gl_Position = vec4(corner.x, -corner.y, 1, 1);
#elif defined(NEAREST)
    gl_Position = vec4(corner, -1, 1);
#else
    // As far away as anything can be: only what nothing covers is drawn.
    gl_Position = vec4(corner, 1, 1);
#endif
}
