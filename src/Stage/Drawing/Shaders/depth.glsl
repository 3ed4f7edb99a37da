uniform float thinnest;     // a body with less alpha leaves no depth
flat in float solid;

void main() {
    if (solid < thinnest) discard;
}
