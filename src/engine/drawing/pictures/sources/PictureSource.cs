namespace Orrery;

/// <summary>Where the pixels of a texture come from; asked on any thread.</summary>
internal abstract class PictureSource
{
    /// <summary>Whether it looks sharper when it is drawn with more pixels.</summary>
    internal virtual bool isScalable => false;

    /// <summary>Whether it is ready so fast that no thread has to be asked for it.</summary>
    internal virtual bool isImmediate => false;

    /// <summary>The picture in the given size, premultiplied, from the top row on.</summary>
    internal abstract uint[] Draw(int width, int height);
}
