// A figure seen through what hides it, in one colour that is paler where its paint is, or with HULL the halo around it.
uniform vec4 silhouette;
uniform float nearer;       // above 0 behind a thing, which stays visible in every fourth pixel
in vec4 color;
out vec4 result;

void main() {
#ifdef HULL
    result = vec4(1.0, 0.98, 0.92, 1.0);
#else
    if (nearer > 0.0 && mod(floor(gl_FragCoord.x), 2.0) + mod(floor(gl_FragCoord.y), 2.0) < 0.5) discard;
    float light = sqrt(dot(color.rgb, vec3(0.3, 0.5, 0.2)));
    result = vec4(silhouette.rgb * (0.7 + 0.5 * light) + 0.25 * light * light, 1.0);
#endif
}
