// A ship was drawn larger than it is shown: each pixel gets the mean of all that it covers.
in vec2 fragTexCoord;
in vec4 fragColor;

uniform sampler2D texture0;
uniform float steps; // places that are looked at across a pixel

out vec4 finalColor;

void main()
{
    vec2 pixel = vec2(dFdx(fragTexCoord.x), dFdy(fragTexCoord.y)) / steps, first = fragTexCoord - 0.5 * (steps - 1.0) * pixel;
    vec4 sum = vec4(0.0);
    for (float y = 0.0; y < steps; y++)
        for (float x = 0.0; x < steps; x++)
            sum += textureLod(texture0, first + vec2(x, y) * pixel, 0.0);
    finalColor = fragColor * sum / (steps * steps);
}
