// Light and air, the same for the ground below and the glow around it.
in vec2 place;
flat in float air;
flat in vec3 scatter;
flat in vec3 cloudWhite;

uniform float CloudLevel;
uniform vec3 viewRight;    // the screen's directions, told on the ground
uniform vec3 viewUp;
uniform vec3 viewBack;
uniform vec3 sunDirection; // on the ground
uniform float radius;      // of the disc, in pixels

out vec4 finalColor;

float square(float x) { return x * x; }

// Also falls, when "from" is the larger one.
float ease(float from, float to, float x)
{
    float t = clamp((x - from) / (to - from), 0.0, 1.0);
    return t * t * (3.0 - 2.0 * t);
}

vec3 airlight(float sun)
{
    return 0.85 * mix(vec3(1.0, 0.45, 0.2), vec3(1.0, 0.97, 0.95), ease(-0.08, 0.36, sun)) * ease(-0.24, 0.5, sun) + 0.004;
}

vec3 toScreen(vec3 light) { return sqrt(1.0 - exp(-1.55 * light)); }

// Half a step of noise hides the steps of eight bits in dark gradients.
vec3 dither(vec3 colour)
{
    uvec2 p = uvec2(gl_FragCoord.xy);
    uint h = (p.x * 0x8DA6B343u) ^ (p.y * 0xD8163841u);
    h = (h ^ (h >> 15)) * 0x846CA68Bu;
    h = (h ^ (h >> 13)) * 0x7FEB352Du;
    return colour + (float(h >> 16) / 65535.0 - 0.5) / 255.0;
}
