uniform float thinnest;     // what is more translucent leaves no depth
flat in float solid;

void main() {
    if (solid < thinnest) discard;
}
