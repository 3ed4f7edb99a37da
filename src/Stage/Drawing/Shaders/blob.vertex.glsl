layout(location = 0) in vec3 vertexPlace;
layout(location = 6) in vec4 rowX;
layout(location = 7) in vec4 rowY;
layout(location = 8) in vec4 rowZ;
uniform mat4 viewProjection;
out vec2 at;

void main() {
    at = vertexPlace.xz * 2.0 - 1.0;
    vec4 point = vec4(at.x, 0.0, at.y, 1.0);
    gl_Position = viewProjection * vec4(dot(rowX, point), dot(rowY, point), dot(rowZ, point), 1.0);
}
