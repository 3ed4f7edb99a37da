// What the ground is made of at a place, from the module's ground picture: path, water, tone, paving.
// Edges lie at 0.5; where the last one is below 0.125, a thicket grows.
uniform sampler2D fields;
uniform vec4 fieldArea;     // near corner (x, z) and size
uniform vec3 grass[3], path[3], paving[3], water[3];    // light, base, shade
uniform vec2 origin;        // patterns start here; it moves when the world shifts
uniform vec2 slab;          // size of a flagstone or plank

vec4 fieldsAt(vec2 at) { return texture(fields, (at - fieldArea.xy) / fieldArea.zw); }

#ifdef PAVED
float chance(vec2 cell) { return fract(sin(dot(cell, vec2(127.1, 311.7))) * 43758.5453); }

vec3 pavingAt(vec2 at) {
    float row = floor(at.y / slab.y);
    vec2 cell = vec2(at.x / slab.x + 0.5 * mod(row, 2.0), at.y / slab.y);
    vec2 edge = (0.5 - abs(fract(cell) - 0.5)) * slab;
    vec3 face = mix(paving[1], paving[0], 0.75 * chance(floor(cell)));
    return mix(paving[2], face, smoothstep(0.03, 0.07, min(edge.x, edge.y)));
}
#endif

vec3 dryGround(vec2 at, vec4 field) {
    vec3 meadow = mix(grass[1], grass[2], 0.42 - 0.42 * smoothstep(0.455, 0.475, field.b));
    meadow = mix(meadow, grass[0], 0.38 * smoothstep(0.565, 0.585, field.b));
    meadow = mix(grass[2] * vec3(0.52, 0.62, 0.66), meadow, smoothstep(0.10, 0.15, field.a));
    vec3 dirt = mix(path[1], path[0], smoothstep(0.49, 0.52, field.b));
    dirt = mix(path[2], dirt, smoothstep(0.575, 0.60, field.r));
    vec3 color = mix(meadow, dirt, smoothstep(0.49, 0.51, field.r));
#ifdef PAVED
    color = mix(color, pavingAt(at - origin), smoothstep(0.49, 0.51, field.a));
#endif
    return color;
}
