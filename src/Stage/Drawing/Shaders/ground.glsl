#use light
#use fields
in vec3 place;
out vec4 result;

void main() {
    vec4 field = fieldsAt(place.xz);
    if (field.g >= 0.5) discard;
    vec3 paint = dryGround(place.xz, field);
    result = finish(paint * paint * lightOn(place, vec3(0.0, 1.0, 0.0), sunlit(place) * throughCanopy(place.xz)), place);
}
