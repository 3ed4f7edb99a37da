// Shows the finished picture of the world. At higher quality levels it is larger than the window, and the filter smooths all edges.
uniform sampler2D picture;
in vec2 at;
out vec4 result;

void main() {
    result = vec4(texture(picture, at).rgb, 1.0);
}
