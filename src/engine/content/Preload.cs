using System.Diagnostics;

namespace Orrery;

/// <summary>
/// Gets ready all that a scene refers to: threads read the files, then the main thread makes the assets in small portions.
/// </summary>
internal sealed class Preload
{
    private readonly HashSet<ContentFile> known = [];
    private readonly List<ContentFile> reading = [];
    private readonly Stack<ContentFile> read = [];

    internal Preload(ContentFile first) => Add(first);

    internal float progress => 1 - (reading.Count + read.Count / 2f) / known.Count;

    /// <summary>Works on for about so long; true when everything is ready.</summary>
    internal bool Step(TimeSpan time)
    {
        for (var i = reading.Count - 1; i >= 0; i--)
            if (reading[i].isRead) Take(i);
        return reading.Count == 0 && Make(time);
    }

    /// <summary>Does all of it before it returns.</summary>
    internal void Finish()
    {
        while (reading.Count > 0) Take(reading.Count - 1);
        Make(TimeSpan.MaxValue);
    }

    private void Take(int index)
    {
        var file = reading[index];
        reading.RemoveAt(index);
        if (file.kind is not SceneKind) read.Push(file);
        if (file.Peek() is not TreeText tree) return;
        foreach (var path in tree.references)
            foreach (var needed in Assets.Find(path)) Add(needed);
    }

    private bool Make(TimeSpan time)
    {
        var begin = Stopwatch.GetTimestamp();
        // What was found last is what the others use.
        while (read.Count > 0 && Stopwatch.GetElapsedTime(begin) < time) read.Pop().Make();
        return read.Count == 0;
    }

    private void Add(ContentFile file)
    {
        if (file.isMade || !known.Add(file)) return;
        file.BeginReading();
        reading.Add(file);
    }
}
