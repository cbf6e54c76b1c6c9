using System.Runtime.InteropServices;

namespace Orrery;

/// <summary>Hands memory that nothing uses any more back to the system.</summary>
public static partial class Memory
{
    /// <summary>Takes as long as a few frames, so it belongs behind a loading screen.</summary>
    public static void Release()
    {
        // Without a window no pictures are drawn, and it is they that leave much room behind.
        if (!Drawing.hasDevice)
        {
            GC.Collect();
            return;
        }
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (OperatingSystem.IsLinux()) TrimNativeHeap(keep: 0);
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int TrimNativeHeap(nuint keep);
}
