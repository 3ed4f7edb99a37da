// A figure seen through what hides it, in one colour that is paler where its paint is, or with HULL the halo around it.
uniform vec4 silhouette;
in vec4 color;
out vec4 result;

void main() {
    vec3 halo = vec3(1.0, 0.98, 0.92);
#ifdef HULL
    result = vec4(halo, 1.0);
#else
    float light = sqrt(dot(color.rgb, vec3(0.3, 0.5, 0.2)));
    vec3 shown = silhouette.rgb * (0.7 + 0.5 * light) + 0.25 * light * light;
    result = vec4(mix(shown, halo, 0.25), 1.0);
#endif
}
