#use light
#use fields
in vec3 place;
out vec4 result;

void main() {
    vec3 paint = dryGround(place.xz, fieldsAt(place.xz));
    result = finish(paint * paint * lightOn(place, vec3(0.0, 1.0, 0.0), sunlit(place)), place);
}
