// The sun behind a planet's edge: it only adds light to what is drawn already. Lengths are parts of the window's height,
// "pixels" those of a window 720 high.
in vec2 fragTexCoord; // from the planet's middle, y upwards
in vec4 fragColor;

uniform vec4 sun;     // its place, the planet's radius, and how much of its light has come
uniform vec4 air;     // the colour of the planet's air

out vec4 finalColor;

const vec3 WHITE = vec3(1.0, 0.96, 0.9), GOLD = vec3(1.0, 0.66, 0.34), STREAK = vec3(0.55, 0.75, 1.0);

// Half a step of noise hides the steps of eight bits in dark gradients.
float grain()
{
    uvec2 p = uvec2(gl_FragCoord.xy);
    uint h = (p.x * 0x8DA6B343u) ^ (p.y * 0xD8163841u);
    h = (h ^ (h >> 15)) * 0x846CA68Bu;
    h = (h ^ (h >> 13)) * 0x7FEB352Du;
    return (float(h >> 16) / 65535.0 - 0.5) / 255.0;
}

void main()
{
    float radius = sun.z, away = length(fragTexCoord);
    float beyond = 720.0 * max(away - radius, 0.0), inside = 720.0 * max(radius - away, 0.0);
    float along = radius * acos(clamp(dot(fragTexCoord, sun.xy) / (away * length(sun.xy) + 1e-6), -1.0, 1.0));
    vec2 apart = abs(fragTexCoord - sun.xy);
    float d = length(apart);

    // The rim of air, white where the sun stands.
    vec3 tone = mix(WHITE, mix(GOLD, air.rgb, smoothstep(0.05, 0.42, along)), smoothstep(0.0, 0.16, along));
    float near = exp(-along / 0.09);
    vec3 light = tone * (exp(-beyond / 1.3 - inside / 2.2) * (1.5 * near + 0.42 * exp(-along / 0.38))
        + exp(-beyond / 7.0 - inside / 9.0) * (0.6 * near + 0.26 * exp(-along / 0.34)));

    // The first light on the ground, below the sun without the air's colour: two kinds of air may meet there.
    light += step(away, radius) * 0.16 * mix(GOLD, air.rgb, 0.5 * smoothstep(0.0, 0.08, along)) * exp(-inside / 65.0 - along / 0.22);

    float disc = d / 0.0225;
    disc *= disc;
    light += WHITE * (2.4 * exp(-disc * disc - inside / 1.5)
        + (0.34 * exp(-d / 0.024) + 0.16 * exp(-d / 0.075)) * mix(0.45, 1.0, exp(-inside / 2.0))
        + 0.05 * exp(-d / 0.26));

    float y = 720.0 * apart.y;
    light += mix(WHITE, STREAK, smoothstep(0.02, 0.3, apart.x))
        * (exp(-y / 1.3) * (1.1 * exp(-apart.x / 0.11) + 0.22 * exp(-apart.x / 0.34)) + 0.12 * exp(-y / 5.0 - apart.x / 0.12));

    finalColor = vec4(max(1.0 - exp(-1.5 * sun.w * light) + grain(), 0.0), 0.0) * fragColor;
}
