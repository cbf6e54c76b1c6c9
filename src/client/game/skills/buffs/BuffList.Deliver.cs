namespace Game;

/// <content>How an event reaches the buffs: those that were there when it began, and an error in one stops no other.</content>
public sealed partial class BuffList
{
    private delegate void ChangingHook<T>(Buff buff, ref int amount, T args);

    private void Tell<T>(T args, Action<Buff, T> hook)
    {
        if (buffs.Count == 0) return;
        using var walk = Snapshot();
        foreach (var buff in walk.list)
        {
            try
            {
                hook(buff, args);
            }
            catch (Exception error)
            {
                buff.Report(error);
            }
        }
    }

    /// <summary>Asks every buff; true when any of them says so.</summary>
    private bool Ask<T>(T args, Func<Buff, T, bool> hook)
    {
        if (buffs.Count == 0) return false;
        var answer = false;
        using var walk = Snapshot();
        foreach (var buff in walk.list)
        {
            try
            {
                answer |= hook(buff, args);
            }
            catch (Exception error)
            {
                buff.Report(error);
            }
        }
        return answer;
    }

    /// <summary>Lets one buff after the other change an amount.</summary>
    private void Change<T>(ref int amount, T args, ChangingHook<T> hook)
    {
        using var walk = Snapshot();
        foreach (var buff in walk.list)
        {
            try
            {
                hook(buff, ref amount, args);
            }
            catch (Exception error)
            {
                buff.Report(error);
            }
        }
    }
}
