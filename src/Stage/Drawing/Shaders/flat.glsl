// One unlit colour: a figure's silhouette, or with HULL the halo around it.
uniform vec4 silhouette;
out vec4 result;

void main() {
#ifdef HULL
    result = vec4(1.0, 0.98, 0.92, 1.0);
#else
    result = vec4(silhouette.rgb, 1.0);
#endif
}
