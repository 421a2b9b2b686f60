// Flakes in a cube ahead of the viewer, who looks along z from the middle of its near side.
in vec3 vertexPosition;
in vec2 vertexTexCoord;

uniform vec4 move;  // how far the wind has carried them
uniform vec4 cube;  // half its edge, the flakes' size, the window's width in heights

out vec2 part;
out float light;

const float LENS = 1.73; // 60 degrees from top to bottom

void main()
{
    float edge = 2.0 * cube.x;
    vec3 at = mod(vertexPosition + move.xyz + cube.x, edge) - cube.x;
    at.z += cube.x;
    part = vertexTexCoord * 2.0 - 1.0;

    // Near ones are out of focus, far ones are lost among each other.
    float blur = smoothstep(6.0, 2.0, at.z);
    light = mix(0.7, 0.14, blur) * smoothstep(edge, 0.5 * edge, at.z) * smoothstep(0.8, 1.8, at.z);
    at.xy += part * cube.y * (0.4 + 0.8 * blur);
    gl_Position = at.z < 0.8 ? vec4(2.0, 2.0, 2.0, 1.0) : vec4(at.x * LENS / cube.z, at.y * LENS, 0.0, at.z);
}
