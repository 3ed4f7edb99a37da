// What the ground is made of at a place, from the module's ground picture: path, water, tone, paving.
// Edges lie at 0.5; where the last channel is below 0.125, a thicket grows.
uniform sampler2D fields;
uniform vec4 fieldArea;     // near corner (x, z) and size
uniform vec3 grass[3], path[3], paving[3], boards[3], water[3];    // light, base, shade
uniform sampler2D patterns; // tiles: broad noise, fine noise, clouds, spots
uniform vec2 chain;         // from the world to the chain of modules, in which patterns stand still when the map is shifted
uniform vec2 origin;        // the wind's pattern starts here
uniform float canopy;
uniform vec2 leafSway;

vec4 fieldsAt(vec2 at) { return texture(fields, (at - fieldArea.xy) / fieldArea.zw); }

// How much sun comes through the leaves, which sway a little.
float throughCanopy(vec2 at) {
#ifdef OPEN_SKY
    return 1.0;
#else
    vec4 leaves = textureLod(patterns, (at + chain + leafSway) / vec2(34.0, 30.0), 0.0);
    return mix(1.0 - canopy, 1.0 + canopy * 0.6, smoothstep(0.64, 0.69, 0.80 * leaves.r + 0.20 * leaves.a));
#endif
}

#ifdef PAVED
uniform vec3 rows;          // near edge, depth of a row, last row
uniform int nearBoards, farBoards;    // a bit for each row that has boards

float chance(vec2 cell) { return fract(dot(cell, vec2(0.755, 0.57)) + fract(cell.x * cell.y * 0.137) * 3.7); }

vec3 pavingAt(vec2 at, float tone) {
    int mapRow = int(clamp((at.y - rows.x) / rows.y, 0.0, rows.z));
    bool isWood = ((mapRow < 32 ? nearBoards : farBoards) >> (mapRow & 31) & 1) == 1;
    vec2 size = isWood ? vec2(4.0, 0.5) : vec2(1.25, 1.0), cell = (at + chain) / size;    // flagstones as in GroundFields
    cell.x += 0.4 * floor(cell.y);
    float round = isWood ? 0.08 : 0.2, luck = chance(floor(cell));
    float inside = round - length(max((abs(fract(cell) - 0.5) - 0.5) * size + round, 0.0));
    vec3 face = isWood ? mix(boards[1], boards[0], luck) : mix(paving[1], paving[0], luck * (tone + 0.3));
    // The joint is wider on the near side, where the edge of the stone shows.
    float top = clamp(40.0 * fract(cell.y) - 5.0, 0.6, 1.0);
    return mix(isWood ? boards[2] : paving[2], face, smoothstep(0.015, 0.05, inside) * top * (0.86 + 0.14 * min(2.0 * tone, 1.0)));
}
#endif

vec3 dryGround(vec2 at, vec4 field) {
    // Two steps and a slope between them: light in the open, dark along walls and shores.
    vec3 meadow = mix(grass[1], grass[2], clamp(0.55 - 1.0 * field.b, 0.0, 0.6) + 0.26 - 0.26 * smoothstep(0.385, 0.405, field.b));
    meadow = mix(meadow, grass[0], smoothstep(0.61, 0.63, field.b) * (1.4 * field.b - 0.55));
    meadow = mix(grass[2] * vec3(0.70, 0.76, 0.78), meadow, smoothstep(0.10, 0.15, field.a));
    vec3 dirt = mix(path[1], path[0], 0.7 * smoothstep(0.50, 0.525, field.b));
    dirt = mix(path[2], dirt, smoothstep(0.575, 0.60, field.r));
    vec3 color = mix(meadow, dirt, smoothstep(0.49, 0.51, field.r));
#ifdef PAVED
    if (field.a > 0.49) color = mix(color, pavingAt(at, field.b), smoothstep(0.49, 0.51, field.a));
#endif
    return color;
}
