in vec2 part;
in float light;

out vec4 finalColor;

void main()
{
    float inside = 1.0 - smoothstep(0.25, 1.0, length(part));
    finalColor = vec4(0.88, 0.94, 1.0, 1.0) * (inside * light);
}
