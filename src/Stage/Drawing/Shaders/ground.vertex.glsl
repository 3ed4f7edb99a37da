layout(location = 0) in vec3 vertexPlace;   // see GroundPatches
uniform mat4 viewProjection;
uniform vec4 fieldArea;     // near corner (x, z) and size
uniform vec2 beyond;        // how far the near and the far edge are pulled outwards
uniform float height;
out vec3 place;

void main() {
    float pull = vertexPlace.y * (vertexPlace.y < 0.0 ? beyond.x : beyond.y);
    place = vec3(fieldArea.x + vertexPlace.x, height, fieldArea.y + vertexPlace.z + pull);
    gl_Position = viewProjection * vec4(place, 1.0);
}
