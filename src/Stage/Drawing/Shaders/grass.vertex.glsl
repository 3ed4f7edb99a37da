// A tuft takes the colour of the ground at its root, so that it seems to grow out of it. The vertex colour says how light it is.
#use fields
layout(location = 0) in vec3 vertexPlace;
layout(location = 3) in vec4 vertexColor;
layout(location = 6) in vec4 rowX;
layout(location = 7) in vec4 rowY;
layout(location = 8) in vec4 rowZ;
uniform mat4 viewProjection;
uniform float time;
out vec3 place, paint;
out float sunShare;

void main() {
    vec4 point = vec4(vertexPlace, 1.0);
    place = vec3(dot(rowX, point), dot(rowY, point), dot(rowZ, point));
    vec2 gust = place.xz - origin;
    place.xz += vertexPlace.y * vec2(sin(time * 2.0 + gust.x * 1.3), cos(time * 1.6 + gust.y)) * 0.25;
    vec2 root = vec2(rowX.w, rowZ.w);
    paint = dryGround(root, textureLod(fields, (root - fieldArea.xy) / fieldArea.zw, 0.0)) * mix(0.80, 1.25, vertexColor.r);
    paint *= paint;
    sunShare = throughCanopy(root);
    gl_Position = viewProjection * vec4(place, 1.0);
}
