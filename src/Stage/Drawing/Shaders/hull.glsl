// Outlines: draws the back faces of a slightly enlarged mesh.
#use light
in vec3 place, normal;
in vec4 color;
flat in vec4 rimGlow;
flat in float solid;
out vec4 result;

void main() {
#ifdef NEARER
    if (place.y < 0.0) discard;     // as in flat.glsl
#endif
    vec3 ink = vec3(0.027, 0.017, 0.063) + color.rgb * vec3(0.07, 0.05, 0.10) + rimGlow.rgb * 0.12;
    result = vec4(finish(ink, place).rgb, solid);
}
