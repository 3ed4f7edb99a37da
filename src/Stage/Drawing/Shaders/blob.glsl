// A blob shadow.
in vec2 at;
out vec4 result;

void main() {
    result = vec4(0.16, 0.13, 0.25, 0.42 - 0.42 * smoothstep(0.55, 1.0, length(at)));
}
