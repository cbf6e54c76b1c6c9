using System.Runtime.InteropServices;
using SkiaSharp;

namespace Orrery;

/// <summary>
/// Hands memory back to the system when the scene changes: garbage, and the pixels of pictures until they are shown again.
/// </summary>
public static partial class Memory
{
    /// <summary>
    /// The C library's numbers for the size from which a free end of its heap, or a block, goes back to the system, and for how many such
    /// heaps its threads have.
    /// </summary>
    private const int trimThreshold = -1, ownMappingThreshold = -3, mostHeaps = -8;

    private const int largeBlock = 1 << 19;

    /// <summary>To hand back less than this isn't worth a few frames.</summary>
    private const long worthwhile = 16 << 20;

    private static long heldAfterwards;

    /// <summary>Whether the process holds much more than after memory was last handed back.</summary>
    public static bool hasGrown => Drawing.device is not null && Environment.WorkingSet > heldAfterwards + worthwhile;

    /// <summary>Takes as long as a few frames, so it belongs behind a loading screen.</summary>
    public static void Release()
    {
        // Without a window no pictures are drawn, and it is they that leave much room behind.
        if (!Drawing.hasDevice) GC.Collect();
        Atlas.Outdate();
        LargePictures.Outdate();
        ReleaseUnused();
    }

    /// <summary>Keeps the pictures but for hidden backdrops, since the same scene will go on to show them; takes as long.</summary>
    public static void ReleaseUnused()
    {
        if (Drawing.device is not { } device) return;
        LargePictures.ReleaseHidden();
        device.ForgetCompiler();
        // The text library keeps what it needs for each size in which it has drawn, though every glyph is drawn only once.
        SKGraphics.PurgeFontCache();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (OperatingSystem.IsLinux()) TrimNativeHeap(keep: 0);
        heldAfterwards = Environment.WorkingSet;
    }

    /// <summary>
    /// First of all: a driver that draws in software keeps pictures in the C library's heaps, which would stay as large as they ever were.
    /// </summary>
    public static void KeepNativeHeapsSmall()
    {
        if (!OperatingSystem.IsLinux()) return;
        SetNativeHeapOption(ownMappingThreshold, largeBlock);
        SetNativeHeapOption(trimThreshold, 8 * largeBlock);
        // Else the threads that draw pictures would each keep some of it.
        SetNativeHeapOption(mostHeaps, 2);
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetNativeHeapOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int TrimNativeHeap(nuint keep);
}
