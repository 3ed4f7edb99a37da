// Open sky in place of water: clouds and haze far below, which slide past more slowly than the ground.
#use light
#use fields
uniform float time;
in vec3 place;
out vec4 result;

vec2 below(float depth) { return place.xz + (place.xz - eye.xz) * depth / eye.y + chain; }

void main() {
    if (fieldsAt(place.xz).g < 0.5) discard;
    vec2 upper = below(16.0) / 62.0 + time * vec2(0.004, 0.0);
    float haze = texture(patterns, below(50.0) / 70.0 + time * vec2(0.002, 0.0)).r;
    float cloud = texture(patterns, upper).b;
    vec4 lit = texture(patterns, upper + vec2(0.005, -0.016));
    float crown = lit.b;
    vec3 paint = mix(water[2], water[1], 0.55 * smoothstep(0.25, 0.80, haze));
    vec3 heap = mix(water[1], water[0], smoothstep(0.50, 0.625, crown) * (0.4 + 0.55 * smoothstep(0.55, 0.95, lit.a)));
    paint = mix(paint, heap, smoothstep(0.41, 0.525, cloud));
    result = finish(paint * paint, place);
}
