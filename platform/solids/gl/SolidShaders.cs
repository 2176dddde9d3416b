/*
 * Holds the single shader source for solids and compiles it once for each combination of Shading
 * flags that comes up. The flags become constants at the top of the source, so the compiler can
 * drop the branches that a combination does not use. Use picks or compiles the program, makes it
 * current and sets its uniforms from a SolidLighting; the meshes are drawn after that. Programs
 * stay cached until Dispose. The numeric order of the flags also matters outside the shader,
 * because SolidBatches draws lower values first.
 */
using Silk.NET.OpenGL;

namespace Tavo.Platform;

/// <summary>Each is a constant of the same name, in capitals, in the shader.</summary>
[Flags]
enum Shading
{
    /// <summary>
    /// Must stay zero and thus the first value, since Compile skips one value when it writes the
    /// constants.
    /// </summary>
    None = 0,
    /// <summary>
    /// Sunward, Hiding and Flat together make DEPTH in the shader: the fragment stage writes one
    /// plain colour and returns before any lighting.
    /// </summary>
    Sunward = 1,
    Hiding = 2,
    Flat = 4,
    Hull = 8,
    Ball = 16,
    /// <summary>
    /// Reads the shadow map once for each pixel, where Soft averages nine reads. Moving things use
    /// this one and still things use Soft.
    /// </summary>
    Shadowed = 32,
    Soft = 64,
    Decal = 128,
    Facets = 256,
    Glow = 512,
    Glass = 1024,
    Catch = 2048,
    Lamplit = 4096,
}

/// <summary>What all solids of one picture are seen and lit by.</summary>
readonly record struct SolidLighting(SolidView View, float UnitsPerPixel)
{
    /// <summary>
    /// Points from the scene towards the sun, so a positive dot product with a normal means a lit
    /// side.
    /// </summary>
    public Vector3 Sun => View.Sun.Normalised();

    /// <summary>From space to the shadow map, each side from 0 to 1.</summary>
    public Matrix4x4 SunMap =>
        Matrix4x4.CreateLookTo(View.Middle, -Sun, Vector3.UnitX)
        * Matrix4x4.CreateScale(new Vector3(.5f, -.5f, -.25f) / View.Reach)
        * Matrix4x4.CreateTranslation(new(.5f));
}

/// <summary>One shader for all solids, compiled for each set of switches that is used.</summary>
sealed unsafe class SolidShaders(GL gl) : IDisposable
{
    public const int ShadowUnit = 0, DecalUnit = 1;

    /// <summary>
    /// Goes in front of both stages, so that what the vertex stage hands on and what the fragment
    /// stage takes cannot drift apart. PASSED becomes "out" in the one and "in" in the other.
    /// </summary>
    const string Shared = """
        uniform mat4 camera, sunMap;
        uniform vec3 eye, sun, right, up, bulb, night, inSun, inShade;
        uniform vec4 ground, sizes, gloom; // sizes: focal length, shadow bias, units to a pixel; gloom: shadows' colour and strength
        const bool DEPTH = SUNWARD || HIDING || FLAT;
        PASSED vec3 normal, toEye, halfway, inMap, inDecal, world;
        flat PASSED vec3 glow, light, base, shade, deep, look; // look: contour width, gloss, dim
        flat PASSED mat3 unturn;

        """;

    /// <summary>
    /// The matrix fills locations 2 to 4 and the tones 5 to 9. Normals are divided by the squared
    /// length of each axis: a stretch of 2 gives 2 / 4, a half, as a slope needs. For a ball, the
    /// normal is left longer than 1 on purpose, since its length tells the fragment stage how many
    /// radii a pixel lies from the middle. FLAT slides a point along the sunray to the floor: from
    /// height 4, with the sun at (0, .8, .6) over level ground at 0, it moves by (0, -4, -3).
    /// </summary>
    const string Vertex = """
        layout(location = 0) in vec3 point;
        layout(location = 1) in vec3 pointNormal;
        layout(location = 2) in mat3x4 place;
        layout(location = 5) in vec3 tone[5];
        layout(location = 10) in vec3 ownLook;
        layout(location = 11) in vec4 art; // 1 / decal size, decal layer, ball radius

        void main() {
            vec3 at = vec4(BALL ? vec3(0) : point, 1) * place;
            mat3 axes = transpose(mat3(place));
            glow = tone[0]; light = tone[1]; base = tone[2]; shade = tone[3]; deep = tone[4]; look = ownLook;
            normal = normalize(axes * (pointNormal / vec3(dot(axes[0], axes[0]), dot(axes[1], axes[1]), dot(axes[2], axes[2]))));
            toEye = normalize(eye - at);
            inDecal = vec3(point.xz * art.xy, art.z);
            world = at;
            float unit = (camera * vec4(at, 1)).w / sizes.x;
            if (BALL) {
                // A square that faces the viewer. "world" carries contour and pixel as shares of the radius, and the radius.
                float radius = art.w * length(axes[0]);
                vec3 facing = DEPTH ? sun : toEye, across = normalize(cross(up, facing));
                world = vec3(vec2(ownLook.x, sizes.z) * unit / radius, radius);
                normal = (across * point.x + cross(facing, across) * point.y) * (1 + world.x + world.y);
                at += normal * radius;
                unturn = transpose(axes) / length(axes[0]);
                inDecal.xy = art.xy * art.w;
            }
            if (HULL) at += normal * ownLook.x * unit;
            if (FLAT) at -= sun * dot(ground, vec4(at, 1)) / dot(ground.xyz, sun);
            halfway = normalize(normalize(toEye - right * .75 + up * .95) + toEye * .35);
            inMap = (sunMap * vec4(at + (normal + sun) * sizes.y, 1)).xyz;
            gl_Position = SUNWARD ? vec4((sunMap * vec4(at, 1)).xyz * 2 - 1, 1) : camera * vec4(at, 1);
        }
        """;

    /// <summary>
    /// A ball's surface is rebuilt from the distance to its middle: at .6 radii it stands .8
    /// towards the eye. Its edge fades over one pixel; with no contour and a pixel of .1 radii,
    /// cover is 1 at .95, .5 at 1 and 0 at 1.05. Glass covers .24 where it faces the eye and .94 at
    /// its rim, unless a highlight covers more. Catch shows only shadow, so full light gives it no
    /// cover. The last line multiplies colour by cover, which the blend function of the renderer
    /// relies on.
    /// </summary>
    const string Fragment = """
        uniform sampler2DShadow shadows;
        uniform sampler2DArray decals;
        out vec4 pixel;
        const vec3 dark = vec3(4, 22, 44) / 255;

        void main() {
            float fromMiddle = length(normal), cover = 1, lit = 1;
            vec3 n = normal / fromMiddle, map = inMap, decal = inDecal;
            if (DEPTH) {
                if (BALL && fromMiddle > 1) discard;
                pixel = vec4(gloom.rgb, 1) * .28 * gloom.a;
                return;
            }
            if (HULL) {
                pixel = vec4(deep, 1);
                return;
            }
            if (BALL) {
                float height = sqrt(max(0, 1 - fromMiddle * fromMiddle));
                n = normal + toEye * height;
                decal.xy *= (unturn * n).xz;
                map += mat3(sunMap) * toEye * height * world.z;
                cover = clamp((1 + world.x - fromMiddle) / world.y + .5, 0, 1);
            }
            if (FACETS) n = normalize(cross(dFdx(world), dFdy(world)));
            if (SHADOWED) lit = texture(shadows, map);
            if (SOFT) {
                lit = 0;
                for (int i = 0; i < 9; i++) lit += texture(shadows, map + vec3(i % 3 - 1, i / 3 - 1, 0) / 1365) / 9;
            }
            float sunny = dot(n, sun), rim = 1 - abs(dot(n, toEye)), spot = smoothstep(.972, .982, dot(n, halfway)) * look.y;
            vec3 colour = sunny < .62 ? mix(shade, base, smoothstep(-.1, .62, sunny)) : mix(base, light, (sunny - .62) / .38);
            float top = step(.5, n.y), shine = 0;
            if (LAMPLIT) colour = mix(shade, base, top);
            if (DECAL) {
                vec4 paint = texture(decals, decal + vec3(.5, .5, 0)) * step(max(abs(decal.x), abs(decal.y)), .5);
                if (LAMPLIT) paint *= top;
                if (LAMPLIT) shine = paint.b * paint.b * .45; // white paint shows from afar
                colour = colour * (1 - paint.a) + paint.rgb;
            }
            if (LAMPLIT) {
                // night: reach, fog, radius of the bearer's shadow
                vec3 toBulb = bulb - world;
                float away = length(toBulb), beam = min(1.25, max(0, dot(toBulb, n)) / away * 7.5 / (away * away + 2.6));
                float seen = (mix(.2, .42, top) * exp(-away / 4.2) + .03 + beam * .95 + shine) * exp(-away * away * night.y * night.y);
                colour *= mix(inShade, inSun, min(1, beam));
                colour = mix(vec3(6, 26, 51) / 255, colour, min(1, seen + 1 - look.z));
                colour = mix(colour, vec3(1, .85, .54), clamp((beam - .35) * .7, 0, .62) * look.z);
                float shadow = clamp((night.z - length(toBulb.xz + vec2(.1, -.12))) * 30, 0, 1) * top;
                colour = mix(colour, vec3(.23, .09, .02), shadow * .45);
                cover = 1 - smoothstep(night.x * .8, night.x, away) * look.z;
            } else {
                float facing = smoothstep(0, .3, sunny);
                colour = mix(colour, mix(deep, dark, .3), min(1, look.z * mix(.35, (1 - lit) * gloom.a, facing)));
                colour *= mix(inShade, inSun, facing * lit);
            }
            if (GLOW && !DECAL) colour = mix(light, glow, 1 - smoothstep(0, .5, rim));
            if (GLASS) {
                colour = glow;
                cover = max(.24 + .7 * rim * rim, spot);
            }
            if (CATCH) {
                colour = gloom.rgb;
                cover = min(1, .38 * gloom.a) * (1 - lit);
            }
            colour = mix(colour, vec3(1), spot);
            if (BALL) {
                if (cover == 0) discard;
                colour = mix(colour, deep, clamp((fromMiddle - 1) / world.y + .5, 0, 1) * sign(world.x));
            }
            pixel = vec4(colour, 1) * cover;
        }
        """;

    /// <summary>
    /// Use sets these by position, so a name added or moved here needs the same change there. A
    /// uniform that the compiler has dropped gets location -1, which GL ignores when it is set.
    /// </summary>
    static readonly string[] Uniforms =
        ["camera", "sunMap", "eye", "sun", "right", "up", "bulb", "night", "ground", "sizes", "inSun", "inShade", "gloom"];

    readonly Dictionary<Shading, (uint Program, int[] Uniforms)> programs = [];

    public void Use(Shading shading, in SolidLighting lighting)
    {
        if (!programs.TryGetValue(shading, out var shader))
            shader = programs[shading] = Compile(shading);
        // Uniforms belong to the program and keep their values, perhaps those of another view, so
        // all are set again after each switch.
        gl.UseProgram(shader.Program);

        var (view, camera, lamp, at) = (lighting.View, lighting.View.Camera, lighting.View.Lamp, shader.Uniforms);
        // Copied into locals because the calls below need their addresses. Without a floor the
        // plane is all zeros, which only FLAT would divide by, and flat shadows are gathered only
        // with a floor.
        var (projection, sunMap, floor) = (camera.Projection(), lighting.SunMap, view.Floor ?? default);
        // Not transposed: the numbers are laid out for row vectors, and GL reads them column by
        // column, which suits the shader's matrix * vector.
        gl.UniformMatrix4(at[0], 1, false, (float*)&projection);
        gl.UniformMatrix4(at[1], 1, false, (float*)&sunMap);
        gl.Uniform3(at[2], camera.Eye);
        gl.Uniform3(at[3], lighting.Sun);
        gl.Uniform3(at[4], camera.Right);
        gl.Uniform3(at[5], camera.Up);
        gl.Uniform3(at[6], lamp.Position);
        gl.Uniform3(at[7], lamp.Reach, lamp.Fog, lamp.Shadow);
        gl.Uniform4(at[8], new Vector4(floor.Normal, floor.D));
        // The shadow bias grows with the reach of the view: a reach of 10 gives .04. It moves the
        // point at which the map is read off the surface, so that a surface does not shade itself.
        gl.Uniform4(at[9], camera.Focal, view.Reach * .004f, lighting.UnitsPerPixel, 0f);
        gl.Uniform3(at[10], view.Lighting.TintInSun);
        gl.Uniform3(at[11], view.Lighting.TintInShade);
        gl.Uniform4(at[12], view.Lighting.Shadow);
    }

    public void Dispose()
    {
        // The names stay in the dictionary, so Use must not be called after this.
        foreach (var (program, _) in programs.Values)
            gl.DeleteProgram(program);
    }

    (uint, int[]) Compile(Shading shading)
    {
        // Flat with Ball, for example, writes true for FLAT and BALL and false for all others. The
        // names must match the shader's, and each flag needs a bit of its own.
        string switches = string.Concat(Enum.GetValues<Shading>().Skip(1).Select(one =>
            $"const bool {one.ToString().ToUpperInvariant()} = {(shading.HasFlag(one) ? "true" : "false")};\n"));
        uint program = gl.CreateProgram();
        Attach(ShaderType.VertexShader, "out", Vertex);
        Attach(ShaderType.FragmentShader, "in", Fragment);
        gl.LinkProgram(program);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            Log.Error($"The shader for {shading} does not link: {gl.GetProgramInfoLog(program)}");

        // Samplers can only be set on the program in use. Their units never change, so once is
        // enough and Use leaves them alone.
        gl.UseProgram(program);
        gl.Uniform1(gl.GetUniformLocation(program, "shadows"), ShadowUnit);
        gl.Uniform1(gl.GetUniformLocation(program, "decals"), DecalUnit);
        return (program, Array.ConvertAll(Uniforms, name => gl.GetUniformLocation(program, name)));

        void Attach(ShaderType type, string passed, string source)
        {
            uint shader = gl.CreateShader(type);
            // The version must be the first line, and the switches must precede Shared, which
            // builds DEPTH from them.
            gl.ShaderSource(shader, $"#version 330 core\n#define PASSED {passed}\n{switches}{Shared}{source}");
            gl.CompileShader(shader);
            if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
                Log.Error($"The shader for {shading} does not compile: {gl.GetShaderInfoLog(shader)}");
            gl.AttachShader(program, shader);
            // Only marks the shader: GL keeps it as long as the program it is attached to.
            gl.DeleteShader(shader);
        }
    }
}
