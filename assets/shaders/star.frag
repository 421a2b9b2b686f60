// A star, one thing at a time: software renderers pay for every line, also for those that are not taken.
// DISC     its burning ground
// CORONA   the light round it, from there to where it can't be seen any more
// NEAR     with flames: for the ring next to the disc
// ARCHES   fire that is thrown up and falls back
in vec2 fragTexCoord; // in radii from the middle; in an arch, across and up
in vec4 fragColor;    // in an arch, its number

uniform sampler2D fire; // grains, threads, two slow waves
uniform float seconds;
uniform float radius;   // in pixels
uniform vec4 tone;

out vec4 finalColor;

const float PI = 3.14159265;

float square(float x) { return x * x; }

float ease(float from, float to, float x)
{
    float t = clamp((x - from) / (to - from), 0.0, 1.0);
    return t * t * (3.0 - 2.0 * t);
}

// As on the planets.
vec3 toScreen(vec3 light)
{
    vec3 c = sqrt(1.0 - exp(-1.55 * light));
    return mix(c, c * c * (3.0 - 2.0 * c), 0.35);
}

vec3 dither(vec3 colour)
{
    uvec2 p = uvec2(gl_FragCoord.xy);
    uint h = (p.x * 0x8DA6B343u) ^ (p.y * 0xD8163841u);
    h = (h ^ (h >> 15)) * 0x846CA68Bu;
    h = (h ^ (h >> 13)) * 0x7FEB352Du;
    return colour + (float(h >> 16) / 65535.0 - 0.5) / 255.0;
}

#ifdef DISC
void main()
{
    vec2 p = fragTexCoord;
    float b = length(p), inner = min(b, 1.0);
    float m = sqrt(max(1.0 - inner * inner, 0.0));

    // The ball rolled out flat, without seam or pole.
    vec2 q = p / max(b, 0.0001) * asin(inner);
    float level = log2(512.0 / (radius * max(m, 0.12)));
    vec4 big = textureLod(fire, 0.29 * q + seconds * vec2(0.0011, 0.0007), max(level, 0.0));
    vec2 sway = textureLod(fire, 0.83 * q + seconds * vec2(-0.003, 0.002), max(level, 0.0)).ba - 0.5;
    float cells = textureLod(fire, 2.3 * q + 0.07 * sway, max(level + 1.2, 0.0)).r;
    float threads = textureLod(fire, 0.85 * q + 0.16 * sway + 0.2 * (big.ba - 0.5), max(level - 0.4, 0.0)).g;

    float busy = ease(0.42, 0.72, big.b);
    float heat = 0.2 + 0.24 * (cells - 0.6) * (1.3 - 0.6 * busy) + 0.62 * (big.a - 0.5) + threads * (0.26 + 1.05 * busy);
    heat = 0.5 * (heat + sqrt(heat * heat + 0.035));
    vec3 colour = mix(vec3(0.3, 0.022, 0.002), vec3(1.0, 0.2, 0.014), ease(0.0, 0.38, heat));
    colour = mix(colour, vec3(1.6, 0.66, 0.11), ease(0.3, 0.75, heat));
    colour = mix(colour, vec3(2.7, 2.0, 0.95), ease(0.7, 1.3, heat));

    colour *= 1.25 * vec3(sqrt(sqrt(m)), sqrt(m) * sqrt(sqrt(m)), m * sqrt(sqrt(m))) + 0.02;
    float rim = 1.0 - inner;
    colour += vec3(1.5, 0.62, 0.12) * (0.9 * exp(-rim / 0.004) + 0.3 * exp(-rim / 0.02));

    float inside = clamp((1.0 - b) * radius + 0.5, 0.0, 1.0);
    finalColor = vec4(dither(toScreen(colour * tone.rgb)), 1.0) * inside;
}
#endif

#ifdef CORONA
void main()
{
    vec2 p = fragTexCoord;
    float h = max(length(p) - 1.0, 0.0), s = sqrt(h);
    float a = atan(p.y, p.x) / (2.0 * PI);

    // Whole multiples of the angle: no seam.
    float wide = textureLod(fire, vec2(5.0 * a, 0.1 * s - 0.0014 * seconds), 1.0).b;
    float fine = textureLod(fire, vec2(13.0 * a, 0.07 * s + 0.0019 * seconds), 1.0).a;
    float ray = mix(1.0, 0.35 + ease(0.3, 0.85, wide) + 0.8 * wide * ease(0.4, 0.9, fine), ease(0.0, 0.15, h));
    vec3 light = vec3(1.0, 0.34, 0.09) * ray * (0.24 * exp(-h / 0.17) + 0.045 * exp(-h / 0.6));

#ifdef NEAR
    light += vec3(1.5, 0.55, 0.12) * (1.1 * exp(-h / 0.01) + 0.38 * exp(-h / 0.045));
    float lean = textureLod(fire, vec2(9.0 * a, 0.8 * h - 0.006 * seconds), 1.0).b - 0.5;
    float tuft = textureLod(fire, vec2(21.0 * a + 0.25 * lean * min(1.0, 20.0 * h), 1.1 * h - 0.008 * seconds), 1.0).g;
    light += vec3(1.9, 0.62, 0.11) * (0.15 + 1.6 * tuft) * exp(-h / (0.008 + 0.135 * square(square(wide)))) * ease(0.25, 0.08, h);
#endif

    vec3 shown = toScreen(light * square(max(0.0, 1.0 - h / 1.4)) * tone.rgb);
    finalColor = vec4(max(dither(shown), 0.0), max(shown.r, max(shown.g, shown.b)));
}
#endif

#ifdef ARCHES
void main()
{
    float k = floor(fragColor.r * 255.0 + 0.5);
    float life = max(0.05, sin(PI * fract(0.012 * seconds + 0.37 * k)));
    vec2 p = fragTexCoord;
    vec2 e = p + 0.6 * (textureLod(fire, vec2(0.09 * p.x + 0.3 * k, 0.12 * p.y + 0.004 * seconds), 4.0).ba - 0.5);
    float r = length(e), v = atan(e.y, e.x);
    float strand = textureLod(fire, vec2(0.33 * r + 0.17 * k, 0.06 * v + 0.31 * k - 0.003 * seconds), 0.0).g
        + 0.5 * textureLod(fire, vec2(0.9 * r + 0.4 * k, 0.05 * v - 0.005 * seconds), 0.0).g;
    float l = ease(0.6, 1.0, r) * ease(1.35, 1.0, r) * (0.1 + 1.2 * strand) + 0.1 * ease(1.05, 0.3, r) * (0.4 + strand);
    finalColor = vec4(toScreen(vec3(1.05, 0.28, 0.05) * life * l * l * tone.rgb), 0.0);
}
#endif
