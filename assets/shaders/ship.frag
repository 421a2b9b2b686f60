// A ship in the light of the sun, with the planet's light from below.
in vec3 normal;
in vec3 place;
in vec3 shade;
in vec2 part;
flat in vec3 colour;
flat in vec3 glow;
flat in vec4 grid;
flat in vec4 finish;
flat in int material;

uniform sampler2D depths; // how far from the sun the first thing lies
uniform vec4 sun;         // towards it
uniform vec4 sunlight;
uniform vec4 planet;      // towards it
uniform vec4 planetlight;
uniform vec4 viewer;      // where he stands

out vec4 finalColor;

const int CELL = 3, SAIL = 4, GARDEN = 5, PORT = 8, FOIL = 10;

float random(vec2 cell)
{
    uvec2 p = uvec2(ivec2(cell) + 4096);
    uint h = (p.x * 0x8DA6B343u) ^ (p.y * 0xD8163841u);
    h = (h ^ (h >> 15)) * 0x846CA68Bu;
    return float((h ^ (h >> 13)) & 0xFFFFu) / 65535.0;
}

// Random values with soft ways between them.
float waves(vec2 at)
{
    vec2 cell = floor(at), f = smoothstep(0.0, 1.0, at - cell);
    return mix(mix(random(cell), random(cell + vec2(1.0, 0.0)), f.x), mix(random(cell + vec2(0.0, 1.0)), random(cell + 1.0), f.x), f.y);
}

// The share of four places round this one on which the sun shines, too.
float lit()
{
    vec2 aside = vec2(0.6 / 512.0, 0.0);
    vec4 first = vec4(texture(depths, shade.xy + aside.xy).r, texture(depths, shade.xy - aside.xy).r,
        texture(depths, shade.xy + aside.yx).r, texture(depths, shade.xy - aside.yx).r);
    return dot(step(vec4(shade.z - 0.006), first), vec4(0.25));
}

// As on the planets.
vec3 toScreen(vec3 light)
{
    vec3 c = sqrt(1.0 - exp(-1.55 * light));
    return mix(c, c * c * (3.0 - 2.0 * c), 0.35);
}

void main()
{
    float open = length(normal);
    vec3 N = normal / open, V = normalize(viewer.xyz - place);

    // Patterns finer than the pixels fade.
    vec2 width = fwidth(part);
    float px = max(width.x, width.y), seen = 1.0 - smoothstep(0.3, 1.6, px);
    vec2 at = part / grid.xy;
    at.x += material == 0 || material == PORT ? 0.5 * mod(floor(at.y), 2.0) : 0.0;
    vec2 cell = floor(at), inside = (0.5 - abs(at - cell - 0.5)) * grid.xy;
    float line = seen * (1.0 - smoothstep(0.5 * grid.z, 0.5 * grid.z + px, min(inside.x, inside.y))) * step(0.001, grid.z);
    vec3 own = colour * mix(1.0, mix(finish.x, finish.y, random(cell)), seen) * (1.0 + grid.w * line);
    vec3 shine = glow;

    if (material == CELL) own += line * (vec3(0.16, 0.2, 0.26) + 0.25 * step(0.75, random(cell + 7.0)));
    if (material == GARDEN)
    {
        own = mix(own, vec3(0.12, 0.24, 0.05), waves(part / 1.3) * waves(part / 3.7) + 0.2);
        own = mix(own, vec3(0.8), line);
        shine = 0.4 * vec3(0.08, 0.1, 0.04) * (1.0 - line);
    }
    if (material == PORT)
    {
        vec2 window = part / vec2(2.2, 4.4), pane = fract(window);
        float glass = seen * step(0.2, pane.x) * step(pane.x, 0.8) * step(0.4, pane.y) * step(pane.y, 0.65);
        own *= 1.0 - 0.9 * glass;
        shine = 1.9 * vec3(1.0, 0.72, 0.4) * glass * step(0.333, random(floor(window)));
    }
    if (material == FOIL) N = normalize(N + 0.1 * seen * (vec3(random(cell), random(cell + 31.0), random(cell + 67.0)) - 0.5));

    float sunny = lit(), facing = dot(N, sun.xyz), edge = pow(1.0 - max(dot(N, V), 0.0), 5.0);
    float through = material == SAIL ? 0.8 * max(-facing, 0.0) : 0.0;
    vec3 light = own * (sunlight.rgb * (max(facing, 0.0) * sunny + through * vec3(1.0, 0.9, 0.75))
        + open * (vec3(0.018, 0.028, 0.05) + planetlight.rgb * (0.5 + 0.5 * dot(N, planet.xyz))));

    vec3 middle = normalize(sun.xyz + V);
    float glint = sunny * step(0.0, facing) * (finish.z + edge) * 0.03 * finish.w * pow(max(dot(N, middle), 0.0), finish.w);
    light += sunlight.rgb * glint * step(0.001, finish.z) * (material == FOIL ? own : vec3(1.0));

    // Thin blue light from behind on the right, and the sky in smooth things.
    vec3 behind = normalize(vec3(0.75, 0.1, 0.0) - 0.55 * V);
    light += vec3(0.2, 0.55, 1.1) * pow(1.0 - max(dot(N, V), 0.0), 2.5) * open * max(0.0, dot(N, behind) + 0.15) * step(0.001, finish.z);
    light += 0.25 * finish.z * open * vec3(0.1, 0.2, 0.38) * (0.15 + edge) * (0.5 + 0.5 * reflect(-V, N).y);
    finalColor = vec4(toScreen(light + shine), 1.0);
}
