layout(location = 0) in vec3 vertexPlace;
uniform mat4 viewProjection;
uniform vec3 eye;
uniform float nearer;       // units by which the depth is moved towards the eye
uniform vec4 rowX, rowY, rowZ;
uniform vec4 extent;        // near corner (x, z) and size, in the mark's own units
out vec2 at;

void main() {
    at = extent.xy + vertexPlace.xz * extent.zw;
    vec4 point = vec4(at.x, 0.0, at.y, 1.0);
    vec3 place = vec3(dot(rowX, point), dot(rowY, point), dot(rowZ, point));
    gl_Position = viewProjection * vec4(place, 1.0);
    vec4 moved = viewProjection * vec4(place + normalize(eye - place) * nearer, 1.0);
    gl_Position.z = moved.z / moved.w * gl_Position.w;
}
