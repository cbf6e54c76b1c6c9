/*
 * Turns a finished batch into OpenGL calls, for the window or for a camera's picture. The
 * constructor sets up the vertex array, buffers and blending once and leaves them bound, and later
 * calls rely on that state. Both ways of drawing choose their target first, then clear, then
 * upload the whole batch and run its commands in order.
 */
using Silk.NET.OpenGL;

namespace Orrery;

/// <summary>Brings batches to the window and to pictures by OpenGL 3.3.</summary>
internal sealed unsafe class GraphicsDevice
{
    private readonly GL gl;
    private readonly DevicePages pages;
    private readonly Dictionary<Shader, DeviceProgram> programs = [];
    private readonly uint vertexBuffer;
    private readonly uint indexBuffer;

    internal GraphicsDevice(GL gl)
    {
        this.gl = gl;
        pages = new DevicePages(gl);
        gl.BindVertexArray(gl.GenVertexArray());
        vertexBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        Attribute(0, 3, VertexAttribPointerType.Float, 0);
        Attribute(1, 2, VertexAttribPointerType.Float, 12);
        Attribute(2, 2, VertexAttribPointerType.Float, 20);
        // Starts at byte 28, after 3 + 2 + 2 floats of 4 bytes; these offsets must match the
        // layout of Vertex.
        Attribute(3, 4, VertexAttribPointerType.UnsignedShort, 28);
        gl.Enable(EnableCap.Blend);
        gl.Enable(EnableCap.ScissorTest);
        // Expects colours already multiplied by their alpha, so the source is added whole.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    private void Attribute(uint index, int count, VertexAttribPointerType type, int offset)
    {
        gl.EnableVertexAttribArray(index);
        // Unsigned shorts are normalized, so 65535 reaches the shader as 1.0; floats pass
        // unchanged.
        gl.VertexAttribPointer(index, count, type, type == VertexAttribPointerType.UnsignedShort, (uint)sizeof(Vertex), (void*)offset);
    }

    /// <summary>Draws a frame to the window; around the screen it stays black.</summary>
    internal void DrawScreen(QuadBatch batch, List<Camera> cameras, List<View> views)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        // The scissor also limits clearing, so it is off while the whole window turns black.
        gl.Disable(EnableCap.ScissorTest);
        Clear(Color.black);
        gl.Enable(EnableCap.ScissorTest);
        for (var i = 0; i < cameras.Count; i++) ClearFor(cameras[i], views[i]);
        Submit(batch);
    }

    /// <summary>Draws what a camera sees into its picture.</summary>
    internal void DrawTarget(QuadBatch batch, Camera camera, View view)
    {
        // The camera must have a target here; a null one throws.
        pages.BindTarget(camera.target!.Locate(1).page);
        ClearFor(camera, view);
        Submit(batch);
    }

    private void ClearFor(Camera camera, View view)
    {
        if (!camera.clears) return;
        // Keeps the clear inside this camera's part, so that it spares what others show beside it.
        Scissor(PixelRect.Around(view.pixels));
        Clear(camera.clearColor);
    }

    private void Clear(Color color)
    {
        // Multiplied by alpha to suit the blending: white at alpha 0.5 clears to 0.5 in all four
        // channels.
        gl.ClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    private void Scissor(PixelRect area) => gl.Scissor(area.x, area.y, (uint)area.width, (uint)area.height);

    private void Submit(QuadBatch batch)
    {
        pages.DeleteDropped();
        // Replaces the former contents, so the commands' indices count from the start of this
        // batch.
        gl.BufferData(BufferTargetARB.ArrayBuffer, new ReadOnlySpan<Vertex>(batch.vertices, 0, batch.vertexCount), BufferUsageARB.StreamDraw);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, new ReadOnlySpan<uint>(batch.indices, 0, batch.indexCount), BufferUsageARB.StreamDraw);
        for (var i = 0; i < batch.commands.Count; i++) Draw(batch.commands[i]);
    }

    private void Draw(in DrawCommand command)
    {
        if (command.clip.width == 0 || command.clip.height == 0) return;
        var area = PixelRect.Around(command.view.pixels);
        gl.Viewport(area.x, area.y, (uint)area.width, (uint)area.height);
        Scissor(command.clip);
        if (!programs.TryGetValue(command.shader, out var program)) programs[command.shader] = program = new DeviceProgram(gl, command.shader);
        pages.Bind(command.page, 0);
        program.Use(command.view, command.material, pages);
        // OpenGL wants the offset in bytes: a first index of 6 becomes 24.
        gl.DrawElements(PrimitiveType.Triangles, (uint)command.indexCount, DrawElementsType.UnsignedInt, (void*)(command.firstIndex * sizeof(uint)));
    }
}
