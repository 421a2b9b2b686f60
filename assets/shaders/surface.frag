// Ground, seas, ice, lava, green, clouds and lights of a planet, on the globe or (FLAT) on its map.
// DETAIL: 0 leaves out the tile, ripples and cloud shadows, 1 reads maps plainly, 2 smoothly.
uniform sampler2D groundMap;   // colour as its root, and how rugged
uniform sampler2D reliefMap;   // normal east and north, height
uniform sampler2D groundTile;  // slopes, tone, cracks
uniform sampler2D rippleTile;  // slopes, calm
uniform sampler2D cloudMap;    // thin clouds, closed deck
uniform sampler2D climateMap;  // humidity, order of freezing
uniform sampler2D _CityStaticMap;
uniform sampler2D _VillageStaticMap;
uniform sampler2D _Highways;   // 0 is route, 1 is none

uniform float WaterLevel;
uniform float BioOpacity;
uniform float BioSpread;
uniform float IceLevel;        // 1 and more is none
uniform float LavaLevel;
uniform vec3 _CitiesColor;
uniform float cloudDrift;      // in turns of the globe
uniform float seconds;

const float PI = 3.14159265;

struct Fine { vec3 slope; float tone; float crack; };

vec4 read(sampler2D map, vec2 uv, float level)
{
#if DETAIL < 2
    return textureLod(map, uv, level);
#else
    // A smooth cubic through sixteen texels, by four blended reads: eight bits show no steps.
    level = floor(level + 0.5);
    vec2 size = vec2(textureSize(map, 0)) * exp2(-level);
    vec2 at = uv * size - 0.5;
    vec2 f = fract(at);
    at -= f;
    vec2 e = 1.0 - f;
    vec2 w0 = e * e * e, w3 = f * f * f;
    vec2 left = w0 + 4.0 - 6.0 * f * f + 3.0 * w3;
    vec2 a = (at + 0.5 - w0 / left) / size;
    vec2 b = (at + 1.5 + w3 / (6.0 - left)) / size;
    left /= 6.0;
    return mix(
        mix(textureLod(map, b, level), textureLod(map, vec2(a.x, b.y), level), left.x),
        mix(textureLod(map, vec2(b.x, a.y), level), textureLod(map, a, level), left.x), left.y);
#endif
}

// Lays a tile on the globe from three sides, so that it is nowhere stretched.
Fine lay(sampler2D tile, vec3 n, float scale, float level, float drift)
{
    vec3 w = max(abs(n) - 0.42, 0.0);
    w *= w;
    w /= w.x + w.y + w.z;
    vec4 x = textureLod(tile, n.yz * scale + vec2(0.13, 0.71) + drift, level) * w.x;
    vec4 y = textureLod(tile, n.zx * scale + vec2(0.57, 0.29) + drift, level) * w.y;
    vec4 z = textureLod(tile, n.xy * scale + vec2(0.83, 0.47) + drift, level) * w.z;
    vec3 slope = 2.0 * vec3(y.y + z.x, x.x + z.y, x.y + y.x) - (1.0 - w);
    vec4 all = x + y + z;
    return Fine(slope - n * dot(slope, n), all.z, all.w);
}

void main()
{
#ifdef FLAT
    float latitude = PI * (place.y - 0.5), longitude = 2.0 * PI * (place.x - 0.5);
    vec3 n = vec3(cos(latitude) * sin(longitude), sin(latitude), cos(latitude) * cos(longitude));
    vec2 uv = place;
    float z = 1.0;
#else
    float b = length(place);
    float z = sqrt(max(1.0 - b * b, 0.0));
    vec2 edge = place / max(b, 1.0);
    vec3 n = edge.x * viewRight + edge.y * viewUp + z * viewBack;
    vec2 uv = vec2(atan(n.x, n.z) / (2.0 * PI), asin(clamp(n.y, -1.0, 1.0)) / PI) + 0.5;
#endif

    // Directions on the ground, and how finely to read: worked out here, as the map's seam would spoil the automatic choice.
    float cosP = max(sqrt(1.0 - n.y * n.y), 0.0001);
    vec3 east = vec3(n.z, 0.0, -n.x) / cosP;
    vec3 north = cross(n, east);
    float far = -log2(radius * sqrt(max(z, 0.03)));
#ifdef FLAT
    vec3 view = n;
    vec3 toSun = normalize(n - 0.62 * east + 0.62 * north);
    float level = far;
#else
    vec3 view = viewBack;
    vec3 toSun = sunDirection;
    float level = far - 0.5 * log2(max(cosP, 0.05));
#endif
    level = max(level + log2(float(textureSize(groundMap, 0).x) / (2.0 * PI)), 0.0);
    float cloudLevel = level + log2(float(textureSize(cloudMap, 0).x) / float(textureSize(groundMap, 0).x));

    vec4 ground = textureLod(groundMap, uv, level);
    vec4 relief = read(reliefMap, uv, level);
    vec4 climate = textureLod(climateMap, uv, max(cloudLevel, 0.0));
    vec3 colour = ground.rgb * ground.rgb;
    float rugged = ground.a;
    float h = relief.z;
    vec2 rise = 2.0 * relief.xy - 1.0;

#if DETAIL > 0
    Fine fine = lay(groundTile, n, 1.37, far + log2(1024.0 * 1.37) - 0.75, 0.0);
#else
    Fine fine = Fine(vec3(0.0), 0.5, 0.0);
#endif
#ifdef COARSE
    // The map's own texels are large: the tile, laid on wider, fills the gap.
    Fine wide = lay(groundTile, n, 0.31, far + log2(1024.0 * 0.31) - 0.75, 0.0);
    fine.slope += 0.8 * wide.slope;
    fine.tone += 0.6 * (wide.tone - 0.5);
    h += 0.05 * (wide.tone - 0.5);
#endif
    float t = fine.tone - 0.5;

    float sun = dot(n, toSun);
    float day = ease(-0.1, 0.16, sun);
    vec3 sunlight = mix(vec3(1.0, 0.54, 0.3), vec3(1.0, 0.97, 0.92), mix(1.0, ease(-0.02, 0.42, sun), air));
    vec3 sky = 0.8 * scatter * (0.012 + 0.075 * air) * max(0.1, ease(-0.25, 0.5, sun));

    colour *= (1.0 + 0.75 * t * (0.55 + 0.45 * rugged))
        * (1.05 - 0.32 * min(1.0, 1.3 * dot(fine.slope, fine.slope)) * (0.3 + 0.7 * rugged));

    // Green
    float growth = BioOpacity * (1.0 - abs(BioSpread - 1.0));
    float want = 0.62 * (climate.x + 0.35 * t) + 0.52 * (1.0 - ease(0.0, 0.17, h - max(WaterLevel, 0.1)));
    float cover = ease(1.02 - growth, 1.3 - 1.05 * growth, want + 0.1) * ease(0.0, 0.04, growth) * ease(0.02, 0.12, climate.x);
    float grey = dot(colour, vec3(1.0 / 3.0));
    colour = mix(colour, grey * vec3(1.18, 0.96, 0.68), 0.5 * growth * growth);
    float lush = ease(0.2 - 0.12 * growth, 0.78 - 0.2 * growth, want + 0.35 * t) * ease(0.1, 0.95, cover);
    vec3 leaf = mix(vec3(0.2, 0.15, 0.062), vec3(0.062, 0.098, 0.024), ease(0.0, 0.45, lush));
    leaf = mix(leaf, vec3(0.012, 0.046, 0.012), ease(0.4, 1.0, lush)) * (1.0 + 1.1 * t) * (0.7 + 1.4 * grey);
    colour = mix(colour, leaf, 0.92 * cover * (1.0 - 0.6 * ease(0.42, 0.62, h)));

    // Lava
    float depth = LavaLevel - h - 0.012 * t;
    float lava = LavaLevel > 0.0 ? ease(0.0, 0.006, depth) : 0.0;
    vec3 glow = vec3(0.0);
    if (LavaLevel > 0.0)
    {
        colour *= mix(vec3(1.0), vec3(0.42, 0.34, 0.32), 0.9 * exp(14.0 * min(depth, 0.0)));
        colour = mix(colour, vec3(0.02, 0.016, 0.015) * (1.0 + 1.5 * t), lava);
        float big = ease(0.38, 0.72, climate.x + 0.5 * t);
        float hot = fine.crack * fine.crack * mix(0.1, 1.0, big) * (0.3 + 0.9 * ease(0.0, 0.08, depth))
            + 0.8 * exp(-300.0 * max(depth, 0.0)) * ease(0.0, 0.003, depth)
            + 0.45 * ease(0.7, 0.95, 0.6 * fine.tone + 0.45 * big) * ease(0.02, 0.07, depth);
        glow = lava * (1.25 * hot * vec3(1.0, 0.16, 0.018) + 0.75 * hot * hot * vec3(1.0, 0.62, 0.16));
    }

    // Light
    vec3 slanted = rise.x * east + rise.y * north + sqrt(max(1.0 - dot(rise, rise), 0.0)) * n;
    vec3 normal = slanted - fine.slope * (0.2 + 0.4 * rugged) * mix(0.55, 1.0, ease(0.0, 0.45, sun));
    float facing = dot(normal, toSun);
    float lit = 0.5 * (facing + sqrt(facing * facing + 0.006 + 0.02 * air)) * day;
    lit = mix(lit, pow(lit, 0.75), 0.15 + 0.45 * air);
    vec3 shown = colour * (1.3 * sunlight * lit + sky);

    // Sea
    depth = WaterLevel - h - 0.01 * t;
    float wet = WaterLevel > 0.0 ? ease(0.0, 0.004, depth) * (1.0 - lava) : 0.0;
    if (WaterLevel > 0.0)
    {
        float below = max(depth, 0.0);
        vec3 shallow = vec3(0.014, 0.125, 0.15);
        vec3 water = mix(vec3(0.004, 0.022, 0.06), shallow, 0.75 * exp(-60.0 * below));
        water = mix(water, 0.35 * (colour + shallow), 0.7 * exp(-330.0 * below));
#if DETAIL > 0
        Fine ripple = lay(rippleTile, n, 4.7, far + log2(512.0 * 4.7) - 0.5, 0.0008 * seconds);
#else
        Fine ripple = Fine(vec3(0.0), 0.5, 0.0);
#endif
        water *= 0.8 + 0.4 * ripple.tone;
        vec3 wave = normalize(n - 0.037 * ripple.slope);
        float grazing = square(square(1.0 - max(dot(wave, view), 0.0)));
        float mirror = max(dot(wave, normalize(toSun + view)), 0.0);
        float glint = 0.42 * pow(mirror, 70.0) + 0.9 * pow(mirror, 420.0);
        water = water * (1.5 * sunlight * pow(max(sun, 0.0), 0.8) + sky)
            + 0.24 * scatter * grazing * air * ease(-0.1, 0.5, sun)
            + sunlight * glint * (0.55 + 0.9 * ripple.tone) * (0.3 + 2.0 * grazing) * day;
        shown = mix(shown, water, wet);
    }

    // Ice
    float ice = IceLevel < 1.0 ? ease(IceLevel, IceLevel + 0.05, climate.y + 0.1 * t + 0.95 * air * ease(0.5, 0.8, h)) : 0.0;
    vec3 snow = mix(vec3(0.8, 0.86, 0.93), vec3(0.48, 0.66, 0.8), wet * (0.35 + 0.9 * fine.crack));
    float soft = max(dot(mix(n, normal, 0.667), toSun), 0.0) * day;
    snow *= (1.0 + 0.25 * t) * (1.25 * sunlight * pow(soft, 0.8) + sky);
    shown = mix(shown, snow, 0.97 * ice) + glow * (1.0 - ice);

#ifdef FLAT
    float clouds = 0.0;
#else
    // Clouds, and their shadows on what lies below
    vec2 above = vec2(uv.x + cloudDrift, uv.y);
    vec2 towardsSun = 0.0045 * vec2(dot(toSun, east) / max(cosP, 0.1), 2.0 * dot(toSun, north));
    vec2 cloud = read(cloudMap, above, max(cloudLevel, 0.0)).xy;
    float some = min(CloudLevel, 1.0), deck = max(CloudLevel - 1.0, 0.0);
    float from = 0.05 - 0.95 * deck, full = 0.8 - 0.72 * deck;
    float clouds = some * ease(from, full, cloud.x + 0.45 * t * sqrt(cloud.x) * (1.0 - deck) + 1.2 * deck * (cloud.y - 0.55));
#if DETAIL > 0
    vec2 second = textureLod(cloudMap, above + towardsSun, max(cloudLevel, 0.0)).xy;
    float shadow = some * ease(from, full, second.x + 1.2 * deck * (second.y - 0.55));
    shown *= 1.0 - 0.6 * shadow * day;
#else
    vec2 second = cloud;
#endif
    float shade = clamp(0.97 + 2.2 * (cloud.x - second.x) + 0.35 * t, 0.5, 1.25);
    shade = mix(shade, 0.55 + 0.55 * cloud.y, deck);
    vec3 white = cloudWhite * shade * (1.18 * sunlight * pow(max(0.94 * sun + 0.06, 0.0), 0.75) * day + sky);
    shown = mix(shown, white, 0.97 * clouds);
#endif

    // Towns and the roads between them
    float lights = max(textureLod(_CityStaticMap, uv, level).r, textureLod(_VillageStaticMap, uv, level).r);
    float roads = 1.0 - textureLod(_Highways, uv, level).r;
    shown += _CitiesColor * (2.4 * lights * lights * (0.55 + 0.9 * fine.tone) + 0.035 * roads * (0.4 + 1.2 * fine.tone))
        * (1.0 - ease(-0.16, 0.04, sun)) * (1.0 - wet) * (1.0 - 0.85 * clouds);

#ifdef FLAT
    finalColor = vec4(dither(toScreen(shown)), 1.0);
#else
    // The air in front: thin in the middle, thick towards the edge, where the glow goes on from it.
    vec3 veil = exp(-0.18 * air * (1.0 / (z + 0.07) - 0.85) * scatter);
    shown = shown * veil + airlight(sun) * (1.0 - veil);
    float inside = clamp((1.0 - b) * radius + 0.5, 0.0, 1.0);
    finalColor = vec4(dither(toScreen(shown)), 1.0) * inside;
#endif
}
