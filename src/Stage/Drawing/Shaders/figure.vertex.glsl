// Figures and props. SKIN: one figure with bones; otherwise many instances of one model.
layout(location = 0) in vec3 vertexPlace;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec3 vertexSoft;
layout(location = 3) in vec4 vertexColor;

#ifdef SKIN
layout(location = 4) in vec4 vertexSkin;    // bone, second bone, weight of the second
uniform vec4 bones[96];                     // three rows for each bone, to the world
uniform vec4 tint, glow;
#else
layout(location = 6) in vec4 rowX;
layout(location = 7) in vec4 rowY;
layout(location = 8) in vec4 rowZ;
layout(location = 9) in vec4 tint;
layout(location = 10) in vec4 glow;
uniform float time, sway;
#endif

uniform mat4 viewProjection;
uniform vec2 outline;       // its width, as a share of half the picture's size

#ifdef NEARER
uniform vec3 eye;
uniform float nearer;       // units by which the depth is moved towards the eye
uniform float thin;
#endif

uniform vec2 origin;                        // the wind's pattern starts here
out vec3 place, normal;
out vec4 color;
flat out vec4 rimGlow;
flat out float solid;
invariant gl_Position;                      // a translucent body is drawn onto its own depth

void main() {
#ifdef SKIN
    int a = int(vertexSkin.x) * 3, b = int(vertexSkin.y) * 3;
    float second = vertexSkin.z / 255.0;
    vec4 rowX = mix(bones[a], bones[b], second), rowY = mix(bones[a + 1], bones[b + 1], second);
    vec4 rowZ = mix(bones[a + 2], bones[b + 2], second);
#endif
    vec4 point = vec4(vertexPlace, 1.0);
    place = vec3(dot(rowX, point), dot(rowY, point), dot(rowZ, point));
#ifndef SKIN
    place.xz += sway * vertexPlace.y * vec2(sin(time * 2.0 + (place.x - origin.x) * 1.3), cos(time * 1.6 + place.z - origin.y)) * 0.25;
#endif
    normal = vec3(dot(rowX.xyz, vertexNormal), dot(rowY.xyz, vertexNormal), dot(rowZ.xyz, vertexNormal));
    vec3 paint = vertexColor.rgb * tint.rgb;
    color = vec4(paint * paint, vertexColor.a);
    rimGlow = vec4(glow.rgb * glow.rgb, glow.a);
    solid = tint.a < 0.9 ? tint.a : 1.0;    // as Instance.IsSolid
    gl_Position = viewProjection * vec4(place, 1.0);
#ifdef HULL
    vec3 soft = vec3(dot(rowX.xyz, vertexSoft), dot(rowY.xyz, vertexSoft), dot(rowZ.xyz, vertexSoft));
    vec2 away = (viewProjection * vec4(soft, 0.0)).xy;
    gl_Position.xy += normalize(away + 1e-6) * outline * gl_Position.w;
    if (vertexSoft == vec3(0.0)) gl_Position = vec4(0.0, 0.0, 2.0, 1.0);    // painted parts have no outline: out of view
#endif
#ifdef NEARER
    solid = thin;
    vec4 moved = viewProjection * vec4(place + normalize(eye - place) * nearer, 1.0);
    gl_Position.z = moved.z / moved.w * gl_Position.w;
#endif
}
