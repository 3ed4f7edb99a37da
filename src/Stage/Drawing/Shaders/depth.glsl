flat in float solid;

void main() {
    if (solid < 0.5) discard;
}
