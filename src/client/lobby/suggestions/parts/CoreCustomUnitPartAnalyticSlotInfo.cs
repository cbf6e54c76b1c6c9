namespace Game;

/// <summary>One slot of a custom unit, and the part that is suggested for it.</summary>
public class CoreCustomUnitPartAnalyticSlotInfo(CustomUnit unit, Slot slot)
{
    public readonly CustomUnit unit = unit;
    public readonly Slot slot = slot;

    /// <summary>What was in the slot at the last reset.</summary>
    private DataPart? cur;
    public DataPart? suggest;

    public bool hasSuggest => suggest is not null;
    public DataPart? curPart => slot.partPlugin.Living()?.dataPart;
    public bool isCurStarUp => curPart is { star: > 0 };
    public int genericScoreUp => suggest is null ? 0 : suggest.genericScore - (cur?.genericScore ?? 0);

    /// <summary>The key of a message when the unit has changed so since the analysis that it can't bear the suggested part.</summary>
    internal string? obstacle => suggest is null || unit == null ? null : PartFit.WhyNot(suggest, unit, curPowerCost);

    internal int curPowerCost => curPart?.powerCost ?? 0;

    /// <summary>Takes the part if the slot is empty and has no suggestion yet.</summary>
    public bool CheckSuggest_Empty(DataPart newSuggest)
    {
        if (cur is not null || hasSuggest) return false;
        suggest = newSuggest;
        return true;
    }

    /// <summary>Takes the part if it beats what the slot has or is to get; a part with stars is never replaced.</summary>
    public bool CheckSuggest_Better(DataPart newSuggest)
    {
        if (cur is not null && isCurStarUp) return false;
        if ((suggest ?? cur) is { } rival && newSuggest.genericScore <= rival.genericScore) return false;
        suggest = newSuggest;
        return true;
    }

    public void Reset() => (cur, suggest) = (curPart, null);
}
