layout(location = 0) in vec3 vertexPlace;
layout(location = 3) in vec4 vertexColor;
uniform mat4 viewProjection;
out vec4 color;

void main() {
    color = vertexColor;
    gl_Position = viewProjection * vec4(vertexPlace, 1.0);
}
