using System.Runtime.CompilerServices;

namespace Orrery;

/// <summary>One file of a bundle, with the assets that were made of it.</summary>
internal sealed class ContentFile(IContentSource source, string path, string assetName)
{
    private static readonly ConditionalWeakTable<EngineObject, ContentFile> origins = [];

    private Task<object?>? reading;
    private IReadOnlyList<EngineObject>? made;
    private bool isMaking;

    /// <summary>Where it lies in its bundle, with extension.</summary>
    internal string path { get; } = path;

    internal string assetName { get; } = assetName;
    internal ContentKind kind { get; } = ContentKind.Of(path);

    internal bool isMade => made is { Count: 0 } or [{ isDestroyed: false }, ..];
    internal bool isRead => isMade || reading is { IsCompleted: true };

    internal byte[] ReadBytes() => source.Read(path);

    /// <summary>Lets a thread do the slow part ahead.</summary>
    internal void BeginReading() => reading ??= Task.Run(Read);

    /// <summary>What the slow part gives, waited for if need be; null when the file can't be read.</summary>
    internal object? Peek() => reading is null ? Read() : reading.GetAwaiter().GetResult();

    /// <summary>What the slow part gives; the file doesn't keep it any longer.</summary>
    internal object? Take()
    {
        var read = Peek();
        reading = null;
        return read;
    }

    /// <summary>
    /// The file's assets, made when there are none yet; none while they are being made, as for a template that uses itself.
    /// </summary>
    internal IReadOnlyList<EngineObject> Make()
    {
        if (isMade) return made!;
        if (isMaking) return [];
        isMaking = true;
        try
        {
            made = Take() is { } read ? kind.Make(this, read) : [];
            foreach (var asset in made) origins.AddOrUpdate(asset, this);
            return made;
        }
        finally
        {
            isMaking = false;
        }
    }

    internal static ContentFile? OriginOf(EngineObject asset) => origins.TryGetValue(asset, out var file) ? file : null;

    /// <summary>Forgets the assets, so that the next load makes them anew.</summary>
    internal void Forget(bool destroy)
    {
        if (destroy && made is not null)
            foreach (var asset in made) EngineObject.DestroyNow(asset);
        made = null;
    }

    private object? Read()
    {
        try
        {
            return kind.Read(this);
        }
        catch (Exception error)
        {
            EngineLog.Error($"{path}: {error.Message}");
            return null;
        }
    }
}
