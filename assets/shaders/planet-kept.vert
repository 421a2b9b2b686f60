// Where a planet's last two pictures show what is to be seen at a corner now: each is turned on as the ground has turned since.
// FLAT     the globe is pressed to a plate
in vec3 vertexPosition;
in vec2 vertexTexCoord; // in radii from the middle
in vec4 vertexColor;

uniform mat4 mvp;
uniform float reach;      // of what is turned, in radii; 0 for the air round it, which stays where it is
uniform float plateReach; // how far round a plate's ground goes in the pictures, in quarters
uniform vec4 beforeFrame; // the disc's middle and its radii, in parts of the picture
uniform vec4 nowFrame;
uniform vec4 beforeRight; // where the directions of the view lay when it was drawn
uniform vec4 beforeUp;
uniform vec4 beforeBack;
uniform vec4 nowRight;
uniform vec4 nowUp;
uniform vec4 nowBack;

out vec2 inBefore;
out vec2 inNow;
flat out vec4 tint;

const float QUARTER = 1.57079633;

// What has come round the edge since is taken from there.
vec2 seen(vec3 n, vec4 right, vec4 up, vec4 back, float edge)
{
    vec3 was = n.x * right.xyz + n.y * up.xyz + n.z * back.xyz;
    float away = length(was.xy) + 0.000001;
#ifdef FLAT
    return was.xy / away * min(acos(clamp(was.z, -1.0, 1.0)) / (QUARTER * plateReach), edge);
#else
    return was.xy * (was.z > 0.0 ? min(edge / away, 1.0) : edge / away);
#endif
}

void main()
{
    vec2 a = vertexTexCoord, c = vertexTexCoord;
    if (reach > 0.0)
    {
        float b = length(vertexTexCoord);
#ifdef FLAT
        vec3 n = vec3(vertexTexCoord * (sin(QUARTER * b) / max(b, 0.0001)), cos(QUARTER * b));
#else
        vec3 n = vec3(vertexTexCoord, sqrt(max(1.0 - b * b, 0.0)));
#endif
        a = seen(n, beforeRight, beforeUp, beforeBack, reach);
        c = seen(n, nowRight, nowUp, nowBack, reach);
    }

    inBefore = beforeFrame.xy + a * beforeFrame.zw;
    inNow = nowFrame.xy + c * nowFrame.zw;
    tint = vertexColor;
    gl_Position = mvp * vec4(vertexPosition, 1.0);
}
