// Sun, sky, shadows and lamps, the same for everything. Colours here are linear (painted value squared).
uniform vec3 sun, sunward;   // where surfaces are brightest; where the sun stands
uniform vec3 sunColor, skyColor, farColor, eye;
uniform vec4 play;          // near and far corner (x, z) of the play area; beyond it everything fades
uniform vec2 pixelSize;     // one pixel as a share of the picture
uniform float vignette, fade;
uniform int lampCount;
uniform vec4 lamps[4], lampColors[4];

#if SHADOWS > 0
uniform sampler2D shadowMap;
uniform mat4 toSun;

// 1 in the sun, 0 in shadow; soft by the mean of the texels around.
float sunlit(vec3 place) {
    vec4 seen = toSun * vec4(place, 1.0);
    vec3 at = seen.xyz * 0.5 + 0.5;
    if (at.z > 1.0 || any(lessThan(at.xy, vec2(0.002))) || any(greaterThan(at.xy, vec2(0.998)))) return 1.0;
    vec2 size = vec2(textureSize(shadowMap, 0)), texel = at.xy * size - 0.5, part = fract(texel);
    ivec2 corner = ivec2(floor(texel));
    float depth = at.z - 0.0010, sum = 0.0;
#if SHADOWS > 1
    for (int y = -1; y <= 2; y++) {
        float high = y == -1 ? 1.0 - part.y : y == 2 ? part.y : 1.0;
        for (int x = -1; x <= 2; x++) {
            float wide = x == -1 ? 1.0 - part.x : x == 2 ? part.x : 1.0;
            sum += wide * high * step(depth, texelFetch(shadowMap, corner + ivec2(x, y), 0).r);
        }
    }
    return sum / 9.0;
#else
    float a = step(depth, texelFetch(shadowMap, corner, 0).r), b = step(depth, texelFetch(shadowMap, corner + ivec2(1, 0), 0).r);
    float c = step(depth, texelFetch(shadowMap, corner + ivec2(0, 1), 0).r);
    float d = step(depth, texelFetch(shadowMap, corner + ivec2(1, 1), 0).r);
    return mix(mix(a, b, part.x), mix(c, d, part.x), part.y);
#endif
}
#else
float sunlit(vec3 place) { return 1.0; }
#endif

vec3 lampLight(vec3 place, vec3 normal) {
    vec3 sum = vec3(0.0);
#ifdef TWO_LAMPS
    // A loop of fixed length is unrolled, which saves a tenth of the frame in software. Unused lamps are black.
    for (int i = 0; i < 2; i++) {
#else
    for (int i = 0; i < lampCount; i++) {
#endif
        vec3 way = lamps[i].xyz - place;
        float near = clamp(1.0 - dot(way, way) / (lamps[i].w * lamps[i].w), 0.0, 1.0);
        sum += lampColors[i].rgb * near * near * (0.35 + 0.65 * max(dot(normal, normalize(way)), 0.0));
    }
    return sum;
}

// The light on a surface. Sunlight comes in two steps with soft edges.
vec3 lightOn(vec3 place, vec3 normal, float lit) {
    float facing = dot(normal, sun);
    float steps = (0.62 * smoothstep(-0.02, 0.16, facing) + 0.38 * smoothstep(0.42, 0.62, facing)) * lit;
    vec3 ambient = skyColor * mix(vec3(0.62, 0.55, 0.60), vec3(1.0), normal.y * 0.5 + 0.5);
    return ambient + sunColor * steps + lampLight(place, normal);
}

// Applies distance fog and vignette, and converts back to gamma space.
vec4 finish(vec3 color, vec3 place) {
    vec2 outside = max(max(play.xy - place.xz, place.xz - play.zw), 0.0);
    color = mix(color, farColor, fade * smoothstep(1.0, 16.0, length(outside)));
    vec2 corner = gl_FragCoord.xy * pixelSize - 0.5;
    color *= 1.0 - vignette * dot(corner, corner);
    return vec4(sqrt(max(color, 0.0)), 1.0);
}
