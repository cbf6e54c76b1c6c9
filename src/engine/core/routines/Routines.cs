/*
 * Keeps the running routines in one list, where each knows its index through slot. Start enters a
 * routine and runs it up to its first lasting wait; RunAll then steps those whose wait matches its
 * flag. Removal leaves a null, so that indices hold while RunAll walks.
 */
namespace Orrery;

/// <summary>All running routines, stepped once a frame in the order of their start.</summary>
internal static class Routines
{
    private static readonly List<Routine?> all = [];
    private static int holes;

    static Routines() => Engine.OnReset(() =>
    {
        all.Clear();
        holes = 0;
    });

    internal static Routine Start(Component owner, IEnumerator<Wait> body)
    {
        var routine = new Routine(owner, body);
        if (owner.isDestroyed || !owner.sceneObject.activeInHierarchy)
        {
            EngineLog.Error($"{owner.sceneObject.path}: a routine can't start on an object that is off", owner);
            routine.Stop();
            return routine;
        }
        // The slot is set before Advance, which may finish the routine at once and then needs it
        // for Remove.
        routine.slot = all.Count;
        all.Add(routine);
        (owner.routines ??= []).Add(routine);
        routine.Advance();
        return routine;
    }

    internal static void Remove(Routine routine)
    {
        if (routine.slot < 0) return;
        all[routine.slot] = null;
        routine.slot = -1;
        holes++;
        routine.owner.routines?.Remove(routine);
    }

    internal static void StopAll(Component owner)
    {
        if (owner.routines is not { Count: > 0 } own) return;
        // Stop leads to Remove, which edits the owner's collection, so the loop walks a copy.
        using var stopping = Scratch<Routine>.Rent();
        stopping.list.AddRange(own);
        own.Clear();
        foreach (var routine in stopping.list) routine.Stop();
    }

    internal static void RunAll(bool endOfFrame)
    {
        for (var i = 0; i < all.Count; i++)
            if (all[i] is { } routine && routine.waitsForEndOfFrame == endOfFrame) routine.Step();
        // Closing shifts the slots, so it waits until the walk is over. With 65 holes a list of
        // 129 is closed, one of 130 isn't.
        if (holes > 64 && holes > all.Count / 2) Close();
    }

    private static void Close()
    {
        all.RemoveAll(r => r is null);
        for (var i = 0; i < all.Count; i++) all[i]!.slot = i;
        holes = 0;
    }
}
