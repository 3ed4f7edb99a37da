layout(location = 0) in vec3 vertexPlace;
uniform mat4 viewProjection;
uniform vec4 groundArea;    // near corner (x, z) and size
uniform float height;
out vec3 place;

void main() {
    place = vec3(groundArea.x + vertexPlace.x * groundArea.z, height, groundArea.y + vertexPlace.z * groundArea.w);
    gl_Position = viewProjection * vec4(place, 1.0);
}
