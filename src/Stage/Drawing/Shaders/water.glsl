// Shallow along the shores and deep beyond; the far bank shows its earth, and foam runs along the edge.
#use light
#use fields
uniform float time;
uniform vec3 waterTint;
in vec3 place;
out vec4 result;

void main() {
    vec2 at = place.xz;
    vec4 field = fieldsAt(at);
    if (field.g < 0.5) discard;
    float bank = fieldsAt(at + vec2(0.0, 0.55)).g;
    vec4 swell = texture(patterns, (at + chain) / vec2(44.0, 30.0) + time * vec2(0.004, 0.0));
    vec4 ripple = texture(patterns, (at + chain) / vec2(34.0, 7.0) - time * vec2(0.005, 0.01));
    float shallow = field.b + 0.4 * swell.r - 0.4;
    vec3 paint = mix(water[1], water[2], 0.66 - 0.7 * min(shallow, 0.5) - 0.2 * smoothstep(0.10, 0.125, shallow));
    paint = mix(paint, water[0] * vec3(0.8, 0.98, 0.9), 0.55 * smoothstep(0.54, 0.565, shallow));
    paint = mix(paint, water[0], 0.7 * smoothstep(0.70, 0.73, ripple.g * 0.62 + swell.g * 0.3)) * waterTint;
    paint = mix(paint, mix(waterTint, vec3(0.93, 0.98, 1.0), 0.6),
        1.0 - smoothstep(0.56, 0.585 + 0.02 * sin(time * 1.7 + at.x + chain.x), field.g));
    paint = mix(path[2] * 0.75, paint, smoothstep(0.46, 0.50, bank));
    result = finish(paint * paint * lightOn(place, vec3(0.0, 1.0, 0.0), sunlit(place)), place);
}
