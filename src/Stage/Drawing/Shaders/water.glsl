// Looks deep: the far bank shows its earth, and foam runs along the edge.
#use light
#use fields
uniform float time;
in vec3 place;
out vec4 result;

float rippleAt(vec2 at) { return fieldsAt(at + origin).b; }

void main() {
    vec2 at = place.xz, fixedAt = at - origin;
    vec4 field = fieldsAt(at);
    if (field.g < 0.5) discard;
    float bank = fieldsAt(at + vec2(0.0, 0.55)).g;
    float drift = rippleAt(fixedAt * 0.6 + vec2(time * 0.11, time * 0.07) + 3.0) + 0.5 * rippleAt(fixedAt * 0.9 - vec2(time * 0.09, 0.0));
    vec3 paint = mix(water[1], water[2], 0.6 * smoothstep(0.62, 0.95, field.g));
    paint = mix(paint, water[0], 0.6 * (smoothstep(0.775, 0.82, drift) - smoothstep(0.865, 0.91, drift)));
    paint = mix(paint, vec3(0.93, 0.98, 1.0), 1.0 - smoothstep(0.56, 0.585 + 0.02 * sin(time * 1.7 + fixedAt.x), field.g));
    paint = mix(path[2] * 0.75, paint, smoothstep(0.46, 0.50, bank));
    result = finish(paint * paint * lightOn(place, vec3(0.0, 1.0, 0.0), sunlit(place)), place);
}
