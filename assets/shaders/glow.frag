// The air beyond the edge, over the stars.
void main()
{
    float b = length(place);
    float q = max(b - 1.0, 0.0);
    vec3 n = (place.x * viewRight + place.y * viewUp) / b;

    float depth = 2.4 * air * exp(-q / (0.0085 + 0.0045 * CloudLevel))
        + 0.055 * air * exp(-q / 0.05) * square(max(1.0 - q / 0.22, 0.0));
    vec3 glow = toScreen(airlight(dot(n, sunDirection)) * (1.0 - exp(-depth * scatter)));
    float opacity = max(glow.r, max(glow.g, glow.b));
    finalColor = vec4(max(dither(glow), 0.0), opacity);
}
