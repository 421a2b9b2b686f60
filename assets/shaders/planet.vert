// Corners of the globe's disc, of its glow or of a flat map. What is the same for all pixels is worked out here.
in vec3 vertexPosition;
in vec2 vertexTexCoord;
in vec4 vertexColor;

uniform mat4 mvp;
uniform float CloudLevel;
uniform float OxygenLevel;
uniform vec4 part; // of the flat map: its lower left corner and its size

#ifndef GLOW
uniform sampler2D groundMap;
flat out float desert; // how bright ground has to be to stay dry
#endif

#ifdef GLOBE
uniform sampler2D reliefMap;
uniform float WaterLevel;
uniform vec4 northHurricane;
uniform vec4 southHurricane;
flat out vec4 northStorm; // where it stands, and how much of it land has taken
flat out vec4 southStorm;

vec4 overGround(vec3 hurricane)
{
    vec2 uv = vec2(atan(hurricane.x, hurricane.z) / 6.2831853, asin(hurricane.y) / 3.14159265) + 0.5;
    float level = log2(float(textureSize(reliefMap, 0).x)) - 6.0; // the mean of five degrees
    return vec4(hurricane, smoothstep(0.0, 0.02, textureLod(reliefMap, uv, level).z - WaterLevel));
}
#endif

out vec2 place;
flat out vec4 tint;
flat out float air;
flat out vec3 scatter;
flat out vec3 cloudWhite;

void main()
{
#if defined(GLOBE) || defined(GLOW)
    place = vertexTexCoord; // in radii from the middle
#else
    place = part.xy + part.zw * vec2(vertexTexCoord.x, 1.0 - vertexTexCoord.y);
#endif
    tint = vertexColor;

#ifndef GLOW
    // Where all ground is bright, as on moons of ice, only the brightest is a desert.
    vec3 mean = textureLod(groundMap, vec2(0.5), 20.0).rgb;
    desert = max(0.36, 1.15 * dot(mean, mean) / 3.0);
#endif

#ifdef GLOBE
    northStorm = overGround(northHurricane.xyz);
    southStorm = overGround(southHurricane.xyz);
#endif

    air = 1.0 - exp(-1.7 * CloudLevel - 0.07 * min(200.0 * CloudLevel, 1.0)); // even a trace is seen at the edge

    scatter = mix(vec3(0.95, 0.62, 0.36), vec3(0.2, 0.48, 1.25), smoothstep(0.0, 0.17, OxygenLevel));
    scatter = mix(scatter, vec3(1.1, 0.88, 0.45), smoothstep(0.25, 1.0, OxygenLevel));

    vec3 dust = mix(vec3(0.74, 0.56, 0.4), vec3(0.72, 0.42, 0.17), clamp(CloudLevel - 1.0, 0.0, 1.0));
    cloudWhite = mix(dust, vec3(0.93, 0.95, 0.98), smoothstep(0.0, 0.15, OxygenLevel));
    cloudWhite = mix(cloudWhite, vec3(0.92, 0.8, 0.52), smoothstep(0.3, 1.0, OxygenLevel));

    gl_Position = mvp * vec4(vertexPosition, 1.0);
}
