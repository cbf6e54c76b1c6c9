/*
 * Holds the buffers and the vertex layout that draw calls read. The constructor records the layout
 * once; Fill then replaces the contents with a batch and leaves all of it bound for drawing.
 * Filling another geometry takes over the bindings, so Bind has to come before this one is drawn
 * again.
 */
using Silk.NET.OpenGL;

namespace Orrery;

/// <summary>Buffers of the graphics device for the triangles of one batch.</summary>
internal sealed unsafe class DeviceGeometry
{
    private readonly GL gl;
    private readonly uint layout;
    private readonly uint vertices;
    private readonly uint indices;

    internal DeviceGeometry(GL gl)
    {
        this.gl = gl;
        layout = gl.GenVertexArray();
        vertices = gl.GenBuffer();
        indices = gl.GenBuffer();
        Bind();
        // Byte offsets within a Vertex: three floats end at 12, two pairs at 20 and 28, and four
        // 16 bit colour parts follow.
        Attribute(0, 3, VertexAttribPointerType.Float, 0);
        Attribute(1, 2, VertexAttribPointerType.Float, 12);
        Attribute(2, 2, VertexAttribPointerType.Float, 20);
        Attribute(3, 4, VertexAttribPointerType.UnsignedShort, 28);
    }

    internal void Bind()
    {
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
    }

    internal void Fill(QuadBatch batch)
    {
        Bind();
        gl.BufferData(BufferTargetARB.ArrayBuffer, new ReadOnlySpan<Vertex>(batch.vertices, 0, batch.vertexCount),
            BufferUsageARB.StreamDraw);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, new ReadOnlySpan<uint>(batch.indices, 0, batch.indexCount),
            BufferUsageARB.StreamDraw);
    }

    private void Attribute(uint index, int count, VertexAttribPointerType type, int offset)
    {
        gl.EnableVertexAttribArray(index);
        // Shorts are normalised, so 65535 reaches the shader as 1. The call also records the
        // vertex buffer bound at this moment, hence Bind before it.
        gl.VertexAttribPointer(index, count, type, type == VertexAttribPointerType.UnsignedShort, (uint)sizeof(Vertex), (void*)offset);
    }
}
