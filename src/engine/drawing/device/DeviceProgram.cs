/*
 * Compiles and links a shader once, then sets its inputs before each draw command. The constructor
 * looks up where the uniforms lie, and Use fills those places from the view, the clock and the
 * material. Texture unit 0 belongs to the page of the command, which the caller binds; textures of
 * the material take the units from 1 on. Compile and link errors are logged and do not stop the
 * constructor.
 */
using Silk.NET.OpenGL;

namespace Orrery;

/// <summary>A shader as the graphics device runs it.</summary>
internal sealed unsafe class DeviceProgram
{
    private readonly GL gl;
    private readonly uint program;
    private readonly int viewPlace;
    private readonly int timePlace;
    private readonly (ShaderProperty property, int place)[] uniforms;

    internal DeviceProgram(GL gl, Shader shader)
    {
        this.gl = gl;
        program = gl.CreateProgram();
        var vertex = Attach(ShaderType.VertexShader, Shader.ReadResource("Vertex")!, shader);
        // The shader's own source only has to define Shade; the shared text goes before it and the
        // main function that calls it comes last.
        var fragment = Attach(
            ShaderType.FragmentShader, $"{Shader.ReadResource("Common")}{shader.source}\nvoid main() {{ result = Shade(); }}\n", shader);
        gl.LinkProgram(program);
        Forget(vertex);
        Forget(fragment);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            EngineLog.Error($"Shader {shader.name}: {gl.GetProgramInfoLog(program)}", shader);
        // Uniforms are set on the program in use, so this comes first. The program keeps the
        // value, so unit 0 for the picture is set only once.
        gl.UseProgram(program);
        gl.Uniform1(gl.GetUniformLocation(program, "picture"), 0);
        viewPlace = gl.GetUniformLocation(program, "view");
        timePlace = gl.GetUniformLocation(program, "time");
        uniforms = [.. shader.uniforms.Select(property => (property, gl.GetUniformLocation(program, property.name)))];
    }

    private uint Attach(ShaderType type, string text, Shader owner)
    {
        var part = gl.CreateShader(type);
        gl.ShaderSource(part, text);
        gl.CompileShader(part);
        if (gl.GetShader(part, ShaderParameterName.CompileStatus) == 0)
            EngineLog.Error($"Shader {owner.name}: {gl.GetShaderInfoLog(part)}", owner);
        gl.AttachShader(program, part);
        return part;
    }

    /// <summary>A linked program needs its parts no more, but the driver keeps them as long as they are attached.</summary>
    private void Forget(uint part)
    {
        gl.DetachShader(program, part);
        gl.DeleteShader(part);
    }

    /// <summary>
    /// The material may be null only if no uniform of the shader has a place in the linked program.
    /// </summary>
    internal void Use(View view, Material? material, DevicePages pages)
    {
        gl.UseProgram(program);
        // The sixteen floats go over untransposed: rows here become columns there, which suits a
        // shader that multiplies the matrix by a column vector.
        fixed (float* first = &view.matrix.M11) gl.UniformMatrix4(viewPlace, 1, false, first);
        if (timePlace >= 0) gl.Uniform1(timePlace, Time.now);
        var unit = 1;
        foreach (var (property, place) in uniforms)
        {
            // The driver gives -1 for a uniform that the linked program doesn't use. Skipping it
            // here also saves a texture unit: two used textures get 1 and 2, whatever lies between
            // them.
            if (place < 0) continue;
            if (property.isTexture) SetTexture(place, unit++, material!.GetTexture(property.name), pages);
            else SetNumbers(place, property.size, material!.GetVector(property.name));
        }
    }

    private void SetTexture(int place, int unit, Texture? texture, DevicePages pages)
    {
        // A missing or destroyed texture is replaced by white. Binding leaves this unit active,
        // not unit 0.
        if ((texture.Living() ?? Texture.white).Locate(new PixelDensity(1)).page is { } page) pages.Bind(page, unit);
        gl.Uniform1(place, unit);
    }

    private void SetNumbers(int place, int count, Vector4 v)
    {
        switch (count)
        {
            case 1: gl.Uniform1(place, v.x); break;
            case 2: gl.Uniform2(place, v.x, v.y); break;
            case 3: gl.Uniform3(place, v.x, v.y, v.z); break;
            default: gl.Uniform4(place, v.x, v.y, v.z, v.w); break;
        }
    }
}
