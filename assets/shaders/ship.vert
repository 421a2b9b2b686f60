// What a material looks like is found once for each corner: a triangle has only one.
in vec3 vertexPosition;
in vec3 vertexNormal;   // as long as the place is open to the sky
in vec2 vertexTexCoord; // 1000 for each material + 500 + across, along

uniform mat4 mvp;
uniform mat4 toView; // x to the right, y up, z to the viewer
uniform mat4 toSun;
uniform vec4 accent;

out vec3 normal;
out vec3 place;
out vec3 shade;
out vec2 part;
flat out vec3 colour;
flat out vec3 glow;
flat out vec4 grid;   // width and height of a cell, width of its lines, and what they do to the colour
flat out vec4 finish; // least and most random tone, gloss, sharpness
flat out int material;

const int TRIM = 2, SAIL = 4, LAMP = 6, FIRE = 7, HOT = 9;

const vec3 COLOURS[11] = vec3[11](
    vec3(0.78, 0.8, 0.84), vec3(0.1, 0.115, 0.14), vec3(0.0), vec3(0.012, 0.024, 0.07), vec3(0.0), vec3(0.02, 0.09, 0.02),
    vec3(0.0), vec3(0.0), vec3(0.78, 0.8, 0.84), vec3(0.07, 0.06, 0.06), vec3(0.78, 0.55, 0.25));
const vec4 GRIDS[11] = vec4[11](
    vec4(8.0, 6.0, 0.13, -0.45), vec4(5.0, 4.0, 0.12, -0.4), vec4(8.0, 8.0, 0.0, 0.0), vec4(4.0, 4.0, 0.14, 0.0),
    vec4(12.0, 9.0, 0.16, -0.35), vec4(8.0, 6.0, 0.56, 0.0), vec4(8.0, 8.0, 0.0, 0.0), vec4(8.0, 8.0, 0.0, 0.0),
    vec4(8.0, 6.0, 0.13, -0.45), vec4(4.0, 400.0, 0.3, -0.5), vec4(2.2, 2.2, 0.0, 0.0));
const vec4 FINISHES[11] = vec4[11](
    vec4(0.93, 1.03, 0.25, 28.0), vec4(0.85, 1.15, 0.35, 18.0), vec4(1.0, 1.0, 0.25, 28.0), vec4(0.8, 1.3, 0.9, 60.0),
    vec4(0.9, 1.02, 0.6, 22.0), vec4(1.0, 1.0, 0.9, 70.0), vec4(1.0, 1.0, 0.0, 28.0), vec4(1.0, 1.0, 0.0, 28.0),
    vec4(0.93, 1.03, 0.25, 28.0), vec4(1.0, 1.0, 0.25, 28.0), vec4(1.0, 1.0, 0.8, 16.0));

void main()
{
    material = int(vertexTexCoord.x / 1000.0);
    part = vec2(vertexTexCoord.x - 1000.0 * float(material) - 500.0, vertexTexCoord.y);
    grid = GRIDS[material];
    finish = FINISHES[material];
    colour = material == TRIM ? 0.8 * accent.rgb : material == SAIL ? mix(vec3(0.8), accent.rgb, 0.5) : COLOURS[material];
    glow = material == TRIM ? 0.5 * accent.rgb * accent.rgb
        : material == LAMP ? 2.2 * mix(accent.rgb, vec3(1.0), 0.35)
        : material == FIRE ? vec3(1.1, 2.1, 3.4)
        : material == HOT ? vec3(0.5, 0.1, 0.015) : vec3(0.0);

    normal = mat3(toView) * vertexNormal;
    place = (toView * vec4(vertexPosition, 1.0)).xyz;
    shade = 0.5 + 0.5 * (toSun * vec4(vertexPosition, 1.0)).xyz;
    gl_Position = mvp * vec4(vertexPosition, 1.0);
}
