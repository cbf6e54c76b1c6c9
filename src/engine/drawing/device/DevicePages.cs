using Silk.NET.OpenGL;

namespace Orrery;

/// <summary>The pages as textures of the graphics device.</summary>
internal sealed unsafe class DevicePages(GL gl)
{
    private readonly Dictionary<uint, uint> frames = [];

    /// <summary>Puts a page on a texture unit, with all pixels that have come since it was last used.</summary>
    internal void Bind(Page page, int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        if (page.deviceName == 0) Create(page);
        else gl.BindTexture(TextureTarget.Texture2D, page.deviceName);
        while (page.uploads.TryDequeue(out var upload)) Upload(upload.place, upload.pixels);
        if (page.needsCopies && !page.hasCopies) MakeCopies(page);
    }

    /// <summary>Lets the next triangles fall on a page.</summary>
    internal void BindTarget(Page page)
    {
        Bind(page, 0);
        if (!frames.TryGetValue(page.deviceName, out var frame))
        {
            frames[page.deviceName] = frame = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
            gl.FramebufferTexture2D(
                FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, page.deviceName, 0);
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
    }

    /// <summary>Makes the smaller copies of a page that has been drawn into.</summary>
    internal void Shrink(Page page)
    {
        Bind(page, 0);
        gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    internal void DeleteDropped()
    {
        while (Atlas.dropped.TryDequeue(out var page))
        {
            page.whole?.Dispose();
            if (page.deviceName == 0) continue;
            if (frames.Remove(page.deviceName, out var frame)) gl.DeleteFramebuffer(frame);
            gl.DeleteTexture(page.deviceName);
            page.deviceName = 0;
        }
    }

    private void Create(Page page)
    {
        page.deviceName = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, page.deviceName);
        // The driver reserves memory with the first level, and does it again if it learns the rules only afterwards.
        SetRules(page.kind);
        Allocate(page);
        if (page.whole is { } picture) Upload(new PixelRect(0, 0, page.width, page.height), (void*)picture.GetPixels());
        page.whole?.Dispose();
        (page.whole, page.hasCopies) = (null, false);
    }

    /// <summary>Drivers that draw in software take long to choose among copies, so only pictures that need them have any.</summary>
    private void MakeCopies(Page page)
    {
        Set(TextureParameterName.TextureMinFilter, (int)TextureMinFilter.LinearMipmapNearest);
        gl.GenerateMipmap(TextureTarget.Texture2D);
        page.hasCopies = true;
    }

    private void SetRules(PageKind kind)
    {
        var hasCopies = kind == PageKind.OneChannelTarget;
        Set(TextureParameterName.TextureMinFilter, (int)(hasCopies ? TextureMinFilter.LinearMipmapNearest : TextureMinFilter.Linear));
        Set(TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        var wrap = kind == PageKind.Repeating ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge;
        Set(TextureParameterName.TextureWrapS, (int)wrap);
        Set(TextureParameterName.TextureWrapT, (int)wrap);
    }

    private void Set(TextureParameterName name, int value) => gl.TexParameter(TextureTarget.Texture2D, name, value);

    private void Allocate(Page page)
    {
        // Drivers keep such pixels in the order of the window's, which they can read much faster if they draw in software.
        var format = page.kind == PageKind.OneChannelTarget ? InternalFormat.R8 : InternalFormat.Rgba;
        gl.TexImage2D(TextureTarget.Texture2D, 0, format, (uint)page.width, (uint)page.height, 0, PixelFormat.Bgra,
            PixelType.UnsignedByte, null);
    }

    private void Upload(PixelRect place, uint[] pixels)
    {
        fixed (uint* first = pixels) Upload(place, first);
    }

    private void Upload(PixelRect place, void* pixels) =>
        gl.TexSubImage2D(TextureTarget.Texture2D, 0, place.x, place.y, (uint)place.width, (uint)place.height, PixelFormat.Rgba,
            PixelType.UnsignedByte, pixels);
}
