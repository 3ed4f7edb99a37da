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
    vec3 n = normalize(normal), paint = max(color.rgb, 0.0), toEye = normalize(eye - place);
    // Surfaces turned away from the sun get no shadow: they face the camera, and faces must stay visible.
    float lit = mix(1.0, sunlit(place + n * 0.04), smoothstep(0.0, 0.25, dot(n, sunward)));
    vec3 shown = paint * lightOn(place, n, lit);

    float edge = 1.0 - max(dot(n, toEye), 0.0);
    shown += (0.25 + 0.75 * lit) * (skyColor * 1.6 + 0.1) * (0.35 + paint)
        * smoothstep(0.62, 0.80, edge) * smoothstep(-0.2, 0.6, n.y) * 0.38;
    shown += rimGlow.rgb * (0.06 + 2.0 * smoothstep(0.5, 0.8, edge));
    shown = mix(shown, paint * 1.5, clamp(1.0 - color.a, 0.0, 1.0));
    shown = mix(shown, vec3(1.3, 1.25, 1.1), clamp(rimGlow.a, 0.0, 1.0));
    result = vec4(finish(shown, place).rgb, solid);
}
