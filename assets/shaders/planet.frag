// A planet: ground, seas, ice, lava, green, clouds and lights. As it stands it paints the flat map or a part of it.
// GLOBE    the same on a sphere, which is found anew for each pixel of a flat disc
// GLOW     only the air round the sphere, over the stars
// DETAIL   0 leaves out the tile, ripples and cloud shadows, 1 reads maps plainly, 2 smoothly
// COARSE   the world's own maps may be small
// LAVA     there may be some
// DEAD     no plants, seas or clouds: the globe's first look is also its cheapest
// EMBERS   the ground shines by itself in places
// HAZE     it has clouds of its own, whose third channel tells how orange they are
// FLAT     the globe is pressed to a plate, which the sun lights all over
#ifndef DETAIL
#define DETAIL 2
#define COARSE
#define LAVA
#endif

in vec2 place;
flat in vec4 tint;
flat in float air;
flat in vec3 scatter;
flat in vec3 cloudWhite;

uniform float CloudLevel;
uniform vec4 viewRight;    // the screen's directions, told on the ground
uniform vec4 viewUp;
uniform vec4 viewBack;
uniform vec4 sunDirection; // on the ground
uniform vec4 starlight;    // from above the viewer: where it comes from, and how strong
uniform float radius;      // of the globe's disc, in pixels
uniform float plateReach;  // how far round a plate's ground goes, in quarters

out vec4 finalColor;

float square(float x) { return x * x; }

// x to the power of 0.75, by roots: they cost far less.
float threeQuarters(float x) { return sqrt(x) * sqrt(sqrt(x)); }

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

// As film does it: bright light is held back, and the middle tones gain contrast.
vec3 toScreen(vec3 light)
{
    vec3 c = sqrt(1.0 - exp(-1.55 * light));
    return mix(c, c * c * (3.0 - 2.0 * c), 0.35);
}

// Half a step of noise hides the steps of eight bits in dark gradients.
vec3 dither(vec3 colour)
{
    uvec2 p = uvec2(gl_FragCoord.xy);
    uint h = (p.x * 0x8DA6B343u) ^ (p.y * 0xD8163841u);
    h = (h ^ (h >> 15)) * 0x846CA68Bu;
    h = (h ^ (h >> 13)) * 0x7FEB352Du;
    return colour + (float(h >> 16) / 65535.0 - 0.5) / 255.0;
}

#ifdef GLOW
uniform float GlowIntensity;

void main()
{
    float b = length(place);
    float q = max(b - 1.0, 0.0);
    vec3 n = (place.x * viewRight.xyz + place.y * viewUp.xyz) / b;

    float depth = 2.4 * air * exp(-q / (0.0085 + 0.0045 * CloudLevel))
        + 0.055 * air * exp(-q / 0.05) * square(max(1.0 - q / 0.22, 0.0));
    vec3 glow = toScreen(airlight(dot(n, sunDirection.xyz)) * (1.0 - exp(-depth * scatter)));
    float opacity = max(glow.r, max(glow.g, glow.b));
    finalColor = vec4(max(dither(glow), 0.0), opacity) * GlowIntensity * tint.a;
}

#else

flat in float desert;
#ifdef GLOBE
flat in vec4 northStorm;
flat in vec4 southStorm;
#endif

uniform sampler2D groundMap;   // colour as its root, and how rugged
uniform sampler2D reliefMap;   // normal east and north, height in two parts
uniform sampler2D groundTile;  // slopes, tone, cracks
uniform sampler2D rippleTile;  // slopes, calm
uniform sampler2D cloudMap;    // thin clouds, closed deck
uniform sampler2D climateMap;  // in its last two channels: humidity, order of freezing
uniform sampler2D _CityStaticMap; // lamps, how near the middle of a town is, and the natives' fires
uniform sampler2D _Highways;      // 1 is none, half is road, 0 a lamp beside it

#ifdef EMBERS
uniform sampler2D glowMap;
#endif

uniform float WaterLevel;
uniform float BioOpacity;
uniform float BioSpread;
uniform float mountainFoot;    // no mountain begins lower
uniform float IceLevel;        // 1 and more is none
uniform float LavaLevel;
uniform vec4 _CitiesColor;
uniform float _Nighttime;      // of the flat map: 1 is night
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

// What a world has before it has clouds, read from the map of closed decks.
float veils(float deck) { return 3.5 * max(deck - 0.76, 0.0); }

// Lays a tile on the globe from three sides, so that it is nowhere stretched. Where two sides meet they blend; the
// third has no share there, so two reads are enough.
Fine lay(sampler2D tile, vec3 n, float scale, float level, float drift)
{
    vec3 size = abs(n);
    float least = min(size.x, min(size.y, size.z));
    vec3 w = max(size - max(least, 0.42), 0.0);
    w *= w;
    w /= w.x + w.y + w.z + 1e-9;

    vec2 alongX = n.yz * scale + vec2(0.13, 0.71) + drift;
    vec2 alongY = n.zx * scale + vec2(0.57, 0.29) + drift;
    vec2 alongZ = n.xy * scale + vec2(0.83, 0.47) + drift;
    bool noX = size.x == least, noY = !noX && size.y == least;
    vec4 a = textureLod(tile, noX ? alongY : alongX, level);
    vec4 b = textureLod(tile, noX || noY ? alongZ : alongY, level);
    vec2 shares = noX ? w.yz : noY ? w.xz : w.xy;
    vec2 sa = (2.0 * a.xy - 1.0) * shares.x, sb = (2.0 * b.xy - 1.0) * shares.y;
    vec3 slope = noX ? vec3(sa.y + sb.x, sb.y, sa.x)
        : noY ? vec3(sb.x, sa.x + sb.y, sa.y)
        : vec3(sb.y, sa.x, sa.y + sb.x);
    vec2 rest = a.zw * shares.x + b.zw * shares.y;
    return Fine(slope - n * dot(slope, n), rest.x, rest.y);
}

void main()
{
#ifndef GLOBE
    float latitude = PI * (place.y - 0.5), longitude = 2.0 * PI * (place.x - 0.5);
    vec3 n = vec3(cos(latitude) * sin(longitude), sin(latitude), cos(latitude) * cos(longitude));
    vec2 uv = place;
    float z = 1.0;
#else
    float b = length(place);
#ifdef FLAT
    float turned = 0.5 * PI * plateReach * min(b, 1.0); // evenly from the middle to the edge
    float z = cos(turned);
    vec2 edge = place * (sin(turned) / max(b, 0.0001));
#else
    float z = sqrt(max(1.0 - b * b, 0.0));
    vec2 edge = place / max(b, 1.0);
#endif
    vec3 n = edge.x * viewRight.xyz + edge.y * viewUp.xyz + z * viewBack.xyz;
    vec2 uv = vec2(atan(n.x, n.z) / (2.0 * PI), asin(clamp(n.y, -1.0, 1.0)) / PI) + 0.5;
#endif
#ifdef FLAT
    z = 0.4; // everywhere as slanted as a plate's map is pressed together
#endif

    // Directions on the ground, and how finely to read: worked out here, as the map's seam would spoil the automatic choice.
    float cosP = max(sqrt(1.0 - n.y * n.y), 0.0001);
    vec3 east = vec3(n.z, 0.0, -n.x) / cosP;
    vec3 north = cross(n, east);
#ifndef GLOBE
    float far = log2(2.0 * PI * fwidth(place.x));
    vec3 view = n;
    vec3 toSun = normalize(0.8 * n - 0.7 * east + 0.7 * north);
    float level = far;
#else
    float far = -log2(radius * sqrt(max(z, 0.03)));
    vec3 view = viewBack.xyz;
    vec3 toSun = sunDirection.xyz;
#ifdef FLAT
    // The middle's sun, carried along to each place.
    vec3 both = view + n;
    toSun += 2.0 * dot(toSun, view) * n - dot(toSun, both) / (1.0 + dot(view, n)) * both;
    view = n;
#endif
    float level = far - 0.5 * log2(max(cosP, 0.05));
#endif
    float sharedLevel = level + log2(float(textureSize(cloudMap, 0).x) / (2.0 * PI));
    float cloudLevel = max(sharedLevel - 0.45 * log2(max(z, 0.03)), 0.0); // so bright and fine that at the edge they would flicker
    sharedLevel = max(sharedLevel, 0.0);
    level = max(level + log2(float(textureSize(groundMap, 0).x) / (2.0 * PI)), 0.0);

    vec4 relief = read(reliefMap, uv, level);
    vec2 climate = textureLod(climateMap, uv, sharedLevel).zw;
    float h = relief.z + relief.w / 256.0; // the fourth byte holds what is left of the third
    vec2 rise = 2.0 * relief.xy - 1.0;

#if DETAIL > 0
    float tileLevel = far + log2(1024.0 * 1.37) - 0.45;
#ifdef LAVA
    tileLevel -= 0.5 * log2(max(z, 0.03)); // glowing cracks would flicker at the edge
#endif
    Fine fine = lay(groundTile, n, 1.37, tileLevel, 0.0);
#else
    Fine fine = Fine(vec3(0.0), 0.5, 0.0);
#endif
#ifdef COARSE
    // The map's own texels are large: the tile, laid on wider, fills the gap.
    Fine wide = lay(groundTile, n, 0.31, far + log2(1024.0 * 0.31) - 0.45, 0.0);
    float gap = textureSize(groundMap, 0).x < 1024 ? 1.0 : 0.0;
    fine.slope += 0.8 * gap * wide.slope;
    fine.tone += 0.6 * gap * (wide.tone - 0.5);
    h += 0.05 * gap * (wide.tone - 0.5);
#endif
    float t = fine.tone - 0.5;

    // Bent by the tile, the map's broad colours gain its fine borders. Dry ground is redder, dead ground less so.
    vec2 bend = 0.002 * vec2(0.5 * dot(fine.slope, east) / cosP, dot(fine.slope, north));
    vec4 ground = textureLod(groundMap, uv + bend, level);
    vec3 colour = ground.rgb * ground.rgb * (1.0 + mix(0.33, 1.0, BioOpacity) * (climate.x - 0.5) * vec3(-0.12, 0.02, 0.3));
    float rugged = ground.a;

    float sun = dot(n, toSun);
    float day = ease(-0.1, 0.16, sun);
    vec3 sunlight = mix(vec3(1.0, 0.54, 0.3), vec3(1.0, 0.97, 0.92), mix(1.0, ease(-0.02, 0.42, sun), air));
    vec3 sky = 0.8 * scatter * (0.012 + 0.075 * air) * max(0.1, ease(-0.25, 0.5, sun));

    colour *= (1.0 + 0.75 * t * (0.55 + 0.45 * rugged))
        * (1.05 - 0.32 * min(1.0, 1.3 * dot(fine.slope, fine.slope)) * (0.3 + 0.7 * rugged));

    float foot = max(WaterLevel, mountainFoot);
    float above = (h - foot) / max(1.0 - foot, 0.3); // how high a mountain stands over the sea

#ifndef DEAD
    // Green
    float growth = BioOpacity * max(1.0 - abs(BioSpread - 1.0), 0.0);
    float country = min(h, textureLod(reliefMap, uv, max(level, 3.0)).z); // a ridge among forests is green, too
    float want = 0.62 * (climate.x + 0.35 * t) + 0.52 * (1.0 - ease(0.0, 0.17, country - max(WaterLevel, 0.1)));
    float sand = 0.9 * ease(desert, desert + 0.22, dot(ground.rgb, ground.rgb) / 3.0); // the brightest ground is the driest
    float cover = ease(1.02 - growth, 1.3 - 1.05 * growth, want + 0.1) * ease(0.0, 0.04, growth) * ease(0.02, 0.12, climate.x) * (1.0 - sand);
    float grey = dot(colour, vec3(1.0 / 3.0));
    colour = mix(colour, grey * vec3(1.18, 0.96, 0.68), 0.5 * growth * growth);
    colour *= mix(vec3(1.0), vec3(0.62, 0.5, 0.34), ease(0.1, 0.6, growth) * ease(0.35, 0.65, grey)); // ice has thawed to sand
    float lush = ease(0.2 - 0.12 * growth, 0.78 - 0.2 * growth, want + 0.35 * t) * ease(0.1, 0.95, cover);
    vec3 leaf = mix(vec3(0.2, 0.15, 0.062), vec3(0.062, 0.098, 0.024), ease(0.0, 0.45, lush));
    leaf = mix(leaf, vec3(0.012, 0.046, 0.012), ease(0.4, 1.0, lush)) * (1.0 + 1.1 * t) * (0.7 + 1.4 * grey);
    colour = mix(colour, leaf, 0.92 * cover * (1.0 - 0.6 * ease(0.275, 0.525, (country - foot) / max(1.0 - foot, 0.3))));
#endif

    float lava = 0.0;
    vec3 glow = vec3(0.0);
#ifdef LAVA
    float fill = LavaLevel - h - 0.012 * t;
    lava = ease(0.0, 0.006, fill);
    colour *= mix(vec3(1.0), vec3(0.42, 0.34, 0.32), 0.9 * exp(14.0 * min(fill, 0.0))); // scorched shores
    colour = mix(colour, vec3(0.02, 0.016, 0.015) * (1.0 + 1.5 * t), lava);
    float big = ease(0.38, 0.72, climate.x + 0.5 * t);
    float hot = fine.crack * fine.crack * mix(0.1, 1.0, big) * (0.3 + 0.9 * ease(0.0, 0.08, fill))
        + 0.8 * exp(-300.0 * max(fill, 0.0)) * ease(0.0, 0.003, fill)
        + 0.45 * ease(0.7, 0.95, 0.6 * fine.tone + 0.45 * big) * ease(0.02, 0.07, fill);
    glow = lava * (1.25 * hot * vec3(1.0, 0.16, 0.018) + 0.75 * hot * hot * vec3(1.0, 0.62, 0.16));
#endif

    // Light
    vec3 slanted = rise.x * east + rise.y * north + sqrt(max(1.0 - dot(rise, rise), 0.0)) * n;
    vec3 normal = slanted - fine.slope * (0.26 + 0.46 * rugged) * mix(0.55, 1.0, ease(0.0, 0.45, sun));
    float facing = dot(normal, toSun);
    float lit = 0.5 * (facing + sqrt(facing * facing + 0.006 + 0.02 * air)) * day;
    lit = mix(lit, threeQuarters(lit), 0.15 + 0.45 * air);
    vec3 aloft = sky;
#ifdef GLOBE
    // By night the stars shine, slanting, so that slopes are told from plains. Clouds must not outshine towns.
    float open = 0.55 + 0.45 * dot(n, starlight.xyz);
    vec3 stars = starlight.w * (1.0 - day) * vec3(0.5, 0.72, 1.15);
    sky += stars * max(open + 2.0 * dot(normal - n, starlight.xyz), 0.25);
    aloft += 0.4 * open * stars;
#endif
    vec3 shown = colour * (1.3 * sunlight * lit + sky);

    // Sea
#ifdef DEAD
    float wet = 0.0;
#else
    float depth = WaterLevel - h - 0.01 * t - clamp(0.15 * dot(rise, vec2(dot(fine.slope, east), dot(fine.slope, north))), -0.006, 0.006);
    float shoreWidth = max(0.002, 0.5 * fwidth(depth)); // a steep shore would have steps
    float wet = WaterLevel > 0.0 ? ease(0.002 - shoreWidth, 0.002 + shoreWidth, depth) * (1.0 - lava) : 0.0;
    if (WaterLevel > 0.0)
    {
        float below = max(depth, 0.0);
        vec3 shallow = vec3(0.014, 0.125, 0.15);
        float shore = exp(-60.0 * below);
        vec3 water = mix(vec3(0.004, 0.022, 0.06), shallow, 0.5 * shore);
        water = mix(water, 0.35 * (colour + shallow), 0.6 * shore * square(square(shore)));
#if DETAIL > 0
        Fine ripple = lay(rippleTile, n, 4.7, far + log2(512.0 * 4.7) - 0.5, 0.0008 * seconds);
#else
        Fine ripple = Fine(vec3(0.0), 0.5, 0.0);
#endif
        water *= 0.8 + 0.4 * ripple.tone;
        vec3 wave = normalize(n - 0.018 * ripple.slope);
        float grazing = square(square(1.0 - max(dot(wave, view), 0.0)));
        float mirror = max(dot(wave, normalize(toSun + view)), 0.0), aside = dot(wave, cross(toSun, view));
        float glint = 1.8 / square(1.0 + 110.0 * (1.0 - mirror) + 700.0 * aside * aside); // long towards the sun, and narrow
        water = water * (1.5 * sunlight * threeQuarters(max(sun, 0.0)) + sky)
            + 0.24 * scatter * grazing * air * ease(-0.1, 0.5, sun)
            + sunlight * glint * (0.3 + 1.4 * ripple.tone) * (0.3 + 2.0 * grazing) * day * (1.0 - sqrt(shore));
        shown = mix(shown, water, wet);
    }
#endif

    // Ice
    float high = air * ease(0.375, 0.75, above);
    float cold = climate.y + (0.1 + 0.7 * high) * t + 0.95 * high;
    float ice = IceLevel < 1.0 ? ease(IceLevel, IceLevel + max(0.05 + 0.1 * high, fwidth(cold)), cold) : 0.0;
    vec3 snow = mix(vec3(0.8, 0.86, 0.93), vec3(0.48, 0.66, 0.8), wet * (0.35 + 0.9 * fine.crack));
    float soft = max(dot(mix(n, normal, 0.667 - 0.6 * wet), toSun), 0.0) * day; // the ground below a frozen sea throws no shadows
    snow *= (1.0 + 0.25 * t) * (1.25 * sunlight * threeQuarters(soft) + sky);
    shown = mix(shown, snow, 0.97 * ice) + glow * (1.0 - ice);

#ifdef GLOBE
    float dark = 1.0 - ease(-0.16, 0.04, sun);
#else
    // Maps show towns also by day. By night all else steps back into blue.
    float dark = mix(0.3, 1.1, _Nighttime);
    vec3 dim = mix(vec3(dot(shown, vec3(0.3, 0.5, 0.2))), shown, 0.5);
    shown = mix(shown, vec3(0.04, 0.11, 0.2) * dim / (1.0 + dim), _Nighttime);
#endif

#if !defined(GLOBE) || defined(DEAD)
    float clouds = 0.0;
#else
    // Clouds, and their shadows on what lies below. The tile frays their edges, too.
    vec2 cloudUv = vec2(uv.x + cloudDrift, uv.y) + 0.5 * bend;
    vec2 towardsSun = 0.0045 * vec2(dot(toSun, east) / max(cosP, 0.1), 2.0 * dot(toSun, north));
    vec4 cloud = read(cloudMap, cloudUv, cloudLevel);
    float some = min(CloudLevel, 1.0), deck = max(CloudLevel - 1.0, 0.0);
    vec4 storm = n.y > 0.0 ? northStorm : southStorm;
    float stranded = storm.w * ease(0.978, 0.99, dot(n, storm.xyz));

#ifdef HAZE
    // A world's own clouds need its own thick air. As that thins they give way to those of all others, and the ground is seen.
    float foreign = 1.0 - ease(0.0, 0.35, deck);
    if (foreign > 0.0) cloud = mix(cloud, vec4(read(climateMap, cloudUv, cloudLevel + 1.0).xy, 0.0, 0.0), foreign);
    stranded *= foreign;
#endif

    // Young air has veils only, and land leaves no more of a hurricane. As air thickens, the thickest clouds come first.
    float young = ease(0.75, 0.3, some), lack = (1.0 - some) * (1.0 - young), veiled = max(young, stranded);
    cloud.x = mix(cloud.x, veils(cloud.y), veiled);
    float from = 0.04 + 0.3 * lack - 0.94 * deck, full = 0.95 + 0.25 * lack - 0.87 * deck;
    some = mix(sqrt(some), some, young);
    float clouds = some * ease(from, full, cloud.x + 0.8 * t * sqrt(cloud.x) * (1.0 - deck) + 1.2 * deck * (cloud.y - 0.55));
#if DETAIL > 0
    vec2 second = textureLod(cloudMap, cloudUv + towardsSun, cloudLevel).xy;
#ifdef HAZE
    if (foreign > 0.0) second = mix(second, textureLod(climateMap, cloudUv + towardsSun, cloudLevel + 1.0).xy, foreign);
#endif
    second.x = mix(second.x, veils(second.y), veiled);
    float shadow = some * ease(from, full, second.x + 1.2 * deck * (second.y - 0.55));
    shown *= 1.0 - 0.6 * shadow * day;
#else
    vec2 second = cloud.xy;
#endif
    float slope = 2.2 * (cloud.x - second.x) + 0.4 * t;
    float shade = 1.0 + 0.75 * slope / (1.0 + 1.4 * abs(slope));
    shade = mix(shade, 1.25 * cloud.y * cloud.y, deck);
    shade *= mix(0.86 + 0.2 * min(cloud.x, 1.0), 1.0, deck);
    vec3 white = cloudWhite * shade * (1.18 * sunlight * threeQuarters(max(0.94 * sun + 0.06, 0.0)) * day + aloft);
#ifdef HAZE
    white *= mix(vec3(1.0), vec3(1.0, 0.66, 0.34), cloud.z);
#endif
    shown = mix(shown, white, 0.97 * clouds);
#endif

    // Towns, each brightest in its middle, and the roads between them
    vec3 town = textureLod(_CityStaticMap, uv, sharedLevel).rgb;
    float road = 1.0 - textureLod(_Highways, uv, sharedLevel).r;
#if DETAIL > 0
    // Streets are the tile's cracks, laid on finely. Districts end where the ground's tone falls, so no town is round.
    vec2 street = textureLod(groundTile, uv * vec2(76.0, 38.0), far + log2(1024.0 * 12.1) - 0.45).zw;
    float district = ease(0.15, 1.2, town.g + 1.6 * t + 1.2 * (street.x - 0.5));
    float built = district * sqrt(town.g) * ((0.5 + 2.6 * fine.tone * fine.tone) * street.y * street.y + 1.6 * town.r * town.r * street.x);
#else
    float built = 3.2 * town.r * town.r;
#endif
    float lamps = built + 0.9 * square(square(square(town.g))) * town.g
        + 0.07 * road + 0.6 * square(square(road));
    vec3 fires = 5.0 * town.b * town.b * vec3(1.0, 0.22, 0.03);
    shown += ((0.25 + 0.75 * _CitiesColor.rgb * _CitiesColor.rgb) * lamps + fires) * (0.5 + fine.tone)
        * dark * (1.0 - wet) * (1.0 - 0.85 * clouds);

#ifdef EMBERS
    // Seas put them out; through thick clouds they are only guessed.
    float ember = textureLod(glowMap, uv, sharedLevel).r * (0.7 + 0.6 * fine.tone) * (1.0 - wet) * (1.0 - 0.8 * clouds);
    shown += ember * (vec3(0.9, 0.14, 0.016) + ember * ember * vec3(0.9, 0.55, 0.14)) * (0.35 + 0.65 * dark);
#endif

#ifndef GLOBE
    finalColor = vec4(dither(toScreen(shown)), 1.0) * tint;
#else
    // The air in front: thin in the middle, thick towards the edge, where the glow goes on from it. On a plate it is thin all over.
#ifdef FLAT
    z = 0.85;
#endif
    vec3 veil = exp(-0.18 * air * (1.0 / (z + 0.07) - 0.85) * scatter);
    shown = shown * veil + airlight(sun) * (1.0 - veil);

    // And a thin light runs along the edge, air or not.
    shown += stars * (0.35 + 0.65 * open) * (1.6 * exp(0.5 * radius * min(b - 1.0, 0.0)) + 0.4 * exp(-6.0 * z));
    float inside = clamp((1.0 - b) * radius + 0.5, 0.0, 1.0);
    finalColor = vec4(dither(toScreen(shown)), 1.0) * inside * tint;
#endif
}
#endif
