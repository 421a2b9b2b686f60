// A comet: its head, a wide bent tail of dust and a narrow straight one of gas. It only adds light to the stars.
in vec2 fragTexCoord; // along the tail and across it, in its lengths from the head
in vec4 fragColor;

uniform sampler2D mist; // threads, and two slow waves
uniform float seconds;

out vec4 finalColor;

const float BODY = 0.013;

// Also falls, when "from" is the larger one.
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

void main()
{
    float x = fragTexCoord.x, y = fragTexCoord.y, along = max(x, 0.0), d = length(fragTexCoord);

    float u = (y - 0.2 * x * x) / (BODY + 0.13 * pow(along, 0.8));
    float barbs = texture(mist, vec2(0.1 * u + 0.2, 0.16 * x - 0.01 * seconds)).g + 0.6 * texture(mist, vec2(0.45 * u, 0.11 * x - 0.014 * seconds)).b;
    float dust = exp(-u * u * (u > 0.0 ? 0.7 : 1.6) - x / 0.34) * (0.25 + 0.95 * barbs)
        * ease(1.15, 0.6, x) * ease(-0.012, 0.008, x) * ease(0.42, 0.3, y) * ease(-0.3, -0.2, y);

    float sway = texture(mist, vec2(0.3, 0.5 * x - 0.03 * seconds)).g - 0.5;
    float v = (y + 0.07 * x + 0.048 * x * sway) / (0.45 * BODY + 0.032 * along);
    float gas = exp(-v * v - x / 0.42) * (0.35 + texture(mist, vec2(0.09 * v + 0.6, 0.12 * x - 0.03 * seconds)).r)
        * ease(1.15, 0.7, x) * ease(-0.006, 0.014, x);

    float edge = max(0.0, 1.0 - d / 0.115), core = d / 0.0035;
    vec3 head = vec3(0.75, 1.0, 0.92) * (0.9 * exp(-d / 0.006) + 0.42 * exp(-d / 0.018) + 0.11 * exp(-d / 0.06)) * edge * edge
        + 2.0 * exp(-core * core);

    finalColor = vec4(toScreen(vec3(0.62, 0.55, 0.43) * dust + vec3(0.19, 0.41, 0.75) * gas + head), 0.0) * fragColor;
}
