namespace Game;

/// <summary>Finds new parts for the custom units of the fleet in use; the first unit has the first pick.</summary>
public class CoreCustomUnitPartAnalyticFleet
{
    private readonly List<CoreCustomUnitPartAnalyticBase> _unitPartAnalytics = [];
    private readonly List<CoreCustomUnitPartAnalyticSlotInfo> _suggestResult = [];
    private readonly HashSet<int> usedParts = [];

    /// <summary>The findings of the last run.</summary>
    public IReadOnlyList<CoreCustomUnitPartAnalyticSlotInfo> suggestResult => _suggestResult;

    public bool AnalyzeFleet()
    {
        if (!GameClient.isLoginOK) return false;
        _unitPartAnalytics.Clear();
        _suggestResult.Clear();
        usedParts.Clear();
        foreach (var id in QXWorldData.fleetInUse.GetCustomUnitIds())
            if (CoreFleetSuggestUpgradeCustomUnit.Find(id) is { } unit) _unitPartAnalytics.Add(new(unit, usedParts));
        foreach (var analysis in _unitPartAnalytics) analysis.Analyze(_suggestResult, useNewPartOnly: true);
        return _suggestResult.Count > 0;
    }
}
