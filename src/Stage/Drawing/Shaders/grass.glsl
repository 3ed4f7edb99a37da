#use light
in vec3 place, paint;
in float sunShare;
out vec4 result;

void main() {
    result = finish(max(paint, 0.0) * lightOn(place, vec3(0.0, 1.0, 0.0), sunlit(place) * sunShare), place);
}
