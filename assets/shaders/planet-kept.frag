// A planet from its last two pictures: far cheaper than planet.frag.
in vec2 inBefore;
in vec2 inNow;
flat in vec4 tint;

uniform sampler2D before;
uniform sampler2D now;
uniform float share; // of the newer picture

out vec4 finalColor;

void main()
{
    finalColor = tint * mix(textureLod(before, inBefore, 0.0), textureLod(now, inNow, 0.0), share);
}
