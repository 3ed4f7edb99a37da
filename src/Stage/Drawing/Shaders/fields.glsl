// What the ground is made of at a place, from the module's ground picture: path, water, tone, paving.
// Edges lie at 0.5; where the last one is below 0.125, a thicket grows.
uniform sampler2D fields;
uniform vec4 fieldArea;     // near corner (x, z) and size
uniform vec3 grass[3], path[3], paving[3], boards[3], water[3];    // light, base, shade
uniform vec2 slab;          // size of a flagstone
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
    vec4 leaves = textureLod(patterns, (at + chain + leafSway) / vec2(27.0, 24.0), 0.0);
    return mix(1.0 - canopy, 1.0 + canopy * 0.6, smoothstep(0.62, 0.68, 0.68 * leaves.r + 0.32 * leaves.a));
#endif
}

#ifdef PAVED
uniform vec3 rows;          // near edge, depth of a row, last row
uniform int nearBoards, farBoards;    // a bit for each row that has boards

float chance(vec2 cell) { return fract(dot(cell, vec2(0.755, 0.57)) + fract(cell.x * cell.y * 0.137) * 3.7); }

vec3 pavingAt(vec2 at, float tone) {
    int mapRow = int(clamp((at.y - rows.x) / rows.y, 0.0, rows.z));
    bool isWood = ((mapRow < 32 ? nearBoards : farBoards) >> (mapRow & 31) & 1) == 1;
    vec2 size = isWood ? vec2(4.0, 0.5) : slab, cell = (at + chain) / size;
    cell.x += 0.5 * mod(floor(cell.y), 2.0);
    float round = isWood ? 0.08 : 0.24, luck = chance(floor(cell));
    float inside = round - length(max((abs(fract(cell) - 0.5) - 0.5) * size + round, 0.0));
    vec3 face = isWood ? mix(boards[1], boards[0], luck) : mix(paving[1], paving[0], 0.8 * luck);
    if (!isWood) face = mix(face, grass[1], 0.16 * smoothstep(0.60, 0.62, tone));
    return mix(isWood ? boards[2] : paving[2], face, smoothstep(0.02, 0.055, inside));
}
#endif

vec3 dryGround(vec2 at, vec4 field) {
    vec3 meadow = mix(grass[1], grass[2], 0.42 - 0.42 * smoothstep(0.455, 0.475, field.b));
    meadow = mix(meadow, grass[0], 0.38 * smoothstep(0.565, 0.585, field.b));
    meadow = mix(grass[2] * vec3(0.70, 0.76, 0.78), meadow, smoothstep(0.10, 0.15, field.a));
    vec3 dirt = mix(path[1], path[0], smoothstep(0.49, 0.52, field.b));
    dirt = mix(path[2], dirt, smoothstep(0.575, 0.60, field.r));
    vec3 color = mix(meadow, dirt, smoothstep(0.49, 0.51, field.r));
#ifdef PAVED
    if (field.a > 0.49) color = mix(color, pavingAt(at, field.b), smoothstep(0.49, 0.51, field.a));
#endif
    return color;
}
