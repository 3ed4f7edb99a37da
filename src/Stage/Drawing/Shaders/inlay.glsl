// A flat model that is lit like the ground it lies in.
#use light
in vec3 place;
in vec4 color;
out vec4 result;

void main() {
    result = finish(color.rgb * lightOn(place, vec3(0.0, 1.0, 0.0), sunlit(place)), place);
}
