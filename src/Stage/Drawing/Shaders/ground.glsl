#use light
#use fields
uniform float time;
in vec3 place;
out vec4 result;

// Looks deep: the far bank shows its earth, and foam runs along the edge.
vec3 waterAt(vec2 at, vec4 field) {
    float bank = fieldsAt(at + vec2(0.0, 0.55)).g;
    float drift = fieldsAt(at * 0.6 + vec2(time * 0.11, time * 0.07) + 3.0).b + 0.5 * fieldsAt(at * 0.9 - vec2(time * 0.09, 0.0)).b;
    vec3 color = mix(water[1], water[2], smoothstep(0.62, 0.95, field.g));
    color = mix(color, water[0], 0.6 * smoothstep(0.775, 0.82, drift) * smoothstep(0.91, 0.865, drift));
    color = mix(color, vec3(0.93, 0.98, 1.0), smoothstep(0.585 + 0.02 * sin(time * 1.7 + at.x), 0.56, field.g));
    return mix(path[2] * 0.75, color, smoothstep(0.46, 0.50, bank));
}

void main() {
    vec4 field = fieldsAt(place.xz);
    vec3 paint = dryGround(place.xz, field);
    if (field.g > 0.49) paint = mix(paint, waterAt(place.xz, field), smoothstep(0.49, 0.51, field.g));
    float lit = sunlit(place);
    result = finish(paint * paint * lightOn(place, vec3(0.0, 1.0, 0.0), lit), place);
}
