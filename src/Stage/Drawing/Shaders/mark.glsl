// A shape on the ground. For each pixel, away is the distance to its edge in units, negative inside, and share the distance from the
// middle, or from the near end of a lane or arrow, 0 to 1.
uniform int shape, edgeKind;    // circle, ring, cone, lane, arrow; solid, dashed, toothed
uniform vec4 sizes;             // radius, inner radius, half a cone's angle (radians), half the width of a lane or arrow
uniform float reach, fill, alpha, time;
uniform vec4 inside, edge;
uniform vec4 scroll;            // offset of the chevron pattern; z is 1 for a mark without it
uniform float fan;              // half the angle that the rays span (radians); 0 for a mark that is not cut
uniform vec4 reaches[12];       // how far each of the 48 rays gets
in vec2 at;
out vec4 result;

float lane(vec2 p, float halfWidth, float from, float to) {
    vec2 d = vec2(abs(p.x) - halfWidth, abs(p.y - (from + to) * 0.5) - (to - from) * 0.5);
    return length(max(d, 0.0)) + min(max(d.x, d.y), 0.0);
}

float cone(vec2 p, float radius, float flare) {
    p.x = abs(p.x);
    vec2 side = vec2(sin(flare), cos(flare));
    float along = clamp(dot(p, side), 0.0, radius);
    float flank = length(p - side * along) * sign(p.x * side.y - p.y * side.x);
    return flare > 1.5707 && p.x * side.y - p.y * side.x < 0.0
        ? max(length(p) - radius, -length(p - side * along))
        : max(length(p) - radius, flank);
}

float arrow(vec2 p, float halfWidth, float length_) {
    float head = min(halfWidth * 1.6, length_);
    vec2 tip = vec2(abs(p.x), p.y - length_);
    float point = max(dot(tip, normalize(vec2(head, halfWidth))), length_ - head - p.y);
    return min(lane(p, halfWidth * 0.5, 0.0, length_ - head * 0.9), point);
}

vec2 rayEnd(int ray) {
    ray = clamp(ray, 0, 47);
    float angle = fan * (float(ray) / 23.5 - 1.0);
    return reaches[ray >> 2][ray & 3] * vec2(sin(angle), cos(angle));
}

// Distance to the line through the ends of the nearest rays, negative on the near side.
float cut(vec2 p, float angle) {
    int own = clamp(int((angle / fan + 1.0) * 23.5), 0, 46);
    float nearest = 1e3, side = 1.0;
    vec2 a = rayEnd(own - 2);
    for (int i = -2; i <= 2; i++) {
        vec2 b = rayEnd(own + i + 1), way = b - a, to = p - a;
        nearest = min(nearest, length(to - way * clamp(dot(to, way) / max(dot(way, way), 1e-6), 0.0, 1.0)));
        if (i == 0) side = sign(way.x * to.y - way.y * to.x);
        a = b;
    }
    return nearest * side;
}

void main() {
    float away, share, round = atan(at.x, at.y);
    if (shape == 0) { away = length(at) - sizes.x; share = length(at) / sizes.x; }
    else if (shape == 1) { away = max(length(at) - sizes.x, sizes.y - length(at)); share = (length(at) - sizes.y) / (sizes.x - sizes.y); }
    else if (shape == 2) { away = cone(at, sizes.x, sizes.z); share = length(at) / sizes.x; }
    else if (shape == 3) { away = lane(at, sizes.w, 0.0, reach); share = at.y / reach; }
    else { away = arrow(at, sizes.w, reach); share = at.y / reach; }
    if (fan > 0.0) away = max(away, cut(at, round));

    // How far along the edge: for dashes and teeth.
    float along = shape < 2 ? round * sizes.x : length(at) > sizes.x - 0.35 ? round * sizes.x : length(at);
    if (shape == 3) along = abs(at.x) > sizes.w - 0.35 && at.y < reach - 0.2 ? at.y : at.x;
    if (shape == 4) along = at.y + abs(at.x);

    float soft = fwidth(away) * 0.75, thick = 0.09;
    if (fan > 0.0) soft = min(soft, 0.03);    // far from its edge the cut jumps from ray to ray
    float rim = smoothstep(-thick - soft, -thick + soft, away);
    if (edgeKind == 1)
        rim *= smoothstep(0.42, 0.46, abs(fract(along * 1.1 - time * 0.35) - 0.5) + 0.16);
    if (edgeKind == 2)
        rim = max(rim, smoothstep(-soft, soft, away + 0.30 * abs(fract(along * 1.6) - 0.5) * 2.0));
    float full = share <= fill ? 1.0 : 0.0;
    float front = (1.0 - smoothstep(0.0, 0.05, abs(share - fill))) * step(0.001, fill) * step(fill, 0.999);
    // The unfilled part is paler, not more transparent: faint red over green would look muddy.
    vec4 body = vec4(mix(inside.rgb, vec3(1.0), 0.3 - 0.3 * full), inside.a * (1.56 + 0.24 * full));
    body = mix(body, vec4(edge.rgb, 0.9), 0.6 * front * edge.a);
    if (scroll.z < 0.5) {
        vec2 cell = at - scroll.xy;
        float chevron = abs(fract(cell.y + abs(fract(cell.x * 0.5 + 0.5) - 0.5) * 1.2) - 0.5);
        body = mix(body, vec4(edge.rgb, 0.8), smoothstep(0.34, 0.38, chevron));
    }
    vec4 color = mix(body, edge, rim * edge.a);
    color.rgb = mix(vec3(1.0), color.rgb, alpha);    // fades through white, for the same reason
    result = vec4(color.rgb, color.a * alpha * (1.0 - smoothstep(-soft, soft, away)));
}
