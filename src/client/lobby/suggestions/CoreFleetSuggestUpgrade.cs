namespace Game;

/// <summary>Stand-in: plans the levels of the whole fleet in use; it never finds any.</summary>
public class CoreFleetSuggestUpgrade
{
    public bool CanUpgrade(out string msg, out bool limitByLevel) => Do(out limitByLevel, out msg, out _);

    public bool Do(out bool upgradeComplete, out string msgResult, out string msgConfirm)
    {
        msgResult = msgConfirm = "";
        return upgradeComplete = false;
    }

    public KestRequest? Commit() => null;
}
