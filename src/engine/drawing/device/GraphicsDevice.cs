using Silk.NET.OpenGL;

namespace Orrery;

/// <summary>Brings batches to the window and to pictures by OpenGL 3.3.</summary>
internal sealed unsafe class GraphicsDevice
{
    /// <summary>
    /// Drivers that draw in software recognise upright pictures, which they fill several times faster, only in runs of at most so many
    /// corners. They draw some runs together, square by square; one turned picture in a square slows down all that is drawn with it.
    /// </summary>
    private const int shortRun = 14 * 6, runsAtOnce = 8;

    private readonly GL gl;
    private readonly bool isSoftware;
    private int runCount;
    private readonly DevicePages pages;
    private readonly DeviceGeometry screenGeometry;
    private readonly DeviceGeometry targetGeometry;
    private readonly Dictionary<Shader, DeviceProgram> programs = [];
    private readonly Bloom bloom = new();

    internal GraphicsDevice(GL gl)
    {
        this.gl = gl;
        isSoftware = gl.GetStringS(StringName.Renderer).Contains("llvm", StringComparison.OrdinalIgnoreCase);
        Atlas.ForgetDevice();
        pages = new DevicePages(gl);
        // Drivers that draw in software compile at the first copies of all how to make them, which would hold up a battle.
        pages.Bind(new Page(5, 5, PageKind.Single) { needsCopies = true }, 0);
        screenGeometry = new DeviceGeometry(gl);
        targetGeometry = new DeviceGeometry(gl);
        gl.Enable(EnableCap.Blend);
        gl.Enable(EnableCap.ScissorTest);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>Draws a frame to the window, and around it what <see cref="Screen.surroundings"/> says.</summary>
    internal void DrawScreen(QuadBatch batch, List<Camera> cameras, List<View> views)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Disable(EnableCap.ScissorTest);
        Clear(Color.black);
        gl.Enable(EnableCap.ScissorTest);
        if (Screen.surroundings.Living() is { } picture && Screen.place.size != Screen.windowSize) DrawAround(picture);
        for (var i = 0; i < cameras.Count; i++) ClearFor(cameras[i], views[i]);
        screenGeometry.Fill(batch);
        Draw(batch, 0, batch.worldEnd);
        for (var i = 0; i < cameras.Count; i++)
            if (cameras[i].bloom && Quality.level == Quality.Level.Normal) DrawBloom(PixelRect.Around(views[i].pixels));
        Draw(batch, batch.worldEnd, batch.commands.Count);
        // Only now, as a picture can have been replaced after a part of the frame had taken its old page.
        pages.DeleteDropped();
    }

    /// <summary>Fills the window with a picture, and leaves the screen black as it was.</summary>
    private void DrawAround(Texture picture)
    {
        var scale = MathF.Max(Screen.windowSize.x / picture.width, Screen.windowSize.y / picture.height);
        var size = new Vector2(picture.width, picture.height) * scale;
        var corner = (Screen.windowSize - size) / 2;
        var batch = Drawing.Cover(new Rect(corner.x, corner.y, size.x, size.y), picture, null);
        targetGeometry.Fill(batch);
        Draw(batch, 0, batch.commands.Count);
        Scissor(PixelRect.Around(Screen.place));
        Clear(Color.black);
    }

    /// <summary>Clears a camera's picture as the camera wants it.</summary>
    internal void ClearTarget(Camera camera, View view)
    {
        pages.BindTarget(camera.target!.Locate(new PixelDensity(1)).page);
        ClearFor(camera, view);
    }

    /// <summary>Draws into a picture.</summary>
    internal void DrawTarget(QuadBatch batch, RenderTexture target)
    {
        pages.BindTarget(target.Locate(new PixelDensity(1)).page);
        targetGeometry.Fill(batch);
        Draw(batch, 0, batch.commands.Count);
        if (target.hasOneChannel) pages.Shrink(target.Locate(new PixelDensity(1)).page);
    }

    private void DrawBloom(PixelRect area)
    {
        bloom.SetSize(area);
        var source = bloom.source.Locate(new PixelDensity(1)).page;
        pages.BindTarget(source);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        gl.Disable(EnableCap.ScissorTest);
        gl.BlitFramebuffer(area.x, area.y, area.x + area.width, area.y + area.height, 0, 0, source.width, source.height,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Linear);
        gl.Enable(EnableCap.ScissorTest);
        var glow = bloom.Blur();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        targetGeometry.Fill(glow);
        Draw(glow, 0, glow.commands.Count);
        screenGeometry.Bind();
    }

    private void ClearFor(Camera camera, View view)
    {
        if (!camera.clears) return;
        Scissor(PixelRect.Around(view.pixels));
        Clear(camera.clearColor);
    }

    private void Clear(Color color)
    {
        gl.ClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    private void Scissor(PixelRect area) => gl.Scissor(area.x, area.y, (uint)area.width, (uint)area.height);

    private void Draw(QuadBatch batch, int from, int to)
    {
        for (var i = from; i < to; i++) Draw(batch.commands[i]);
    }

    /// <summary>Lets the driver forget what it needs only to compile shaders; it gets it back for the next one.</summary>
    internal void ForgetCompiler() => gl.ReleaseShaderCompiler();

    private void Draw(in DrawCommand command)
    {
        if (command.clip.width == 0 || command.clip.height == 0) return;
        var area = PixelRect.Around(command.view.pixels);
        gl.Viewport(area.x, area.y, (uint)area.width, (uint)area.height);
        Scissor(command.clip);
        if (!programs.TryGetValue(command.shader, out var program))
            programs[command.shader] = program = new DeviceProgram(gl, command.shader);
        pages.Bind(command.page, 0);
        program.Use(command.view, command.material, pages);
        DrawTriangles(command.firstIndex, command.indexCount);
    }

    private void DrawTriangles(int from, int count)
    {
        var most = isSoftware ? shortRun : count;
        for (var i = 0; i < count; i += most)
        {
            var first = (void*)((from + i) * sizeof(uint));
            gl.DrawElements(PrimitiveType.Triangles, (uint)Math.Min(most, count - i), DrawElementsType.UnsignedInt, first);
            if (isSoftware && ++runCount % runsAtOnce == 0) gl.Flush();
        }
    }
}
