layout(location = 0) in vec3 vertexPlace;
uniform mat4 viewProjection;
uniform vec4 rowX, rowY, rowZ;
uniform vec4 extent;        // near corner (x, z) and size, in the mark's own units
out vec2 at;

void main() {
    at = extent.xy + vertexPlace.xz * extent.zw;
    vec4 point = vec4(at.x, 0.0, at.y, 1.0);
    gl_Position = viewProjection * vec4(dot(rowX, point), dot(rowY, point), dot(rowZ, point), 1.0);
}
