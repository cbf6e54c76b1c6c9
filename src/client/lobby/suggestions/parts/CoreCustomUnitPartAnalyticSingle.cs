namespace Game;

/// <summary>Finds new parts for one custom unit: the first that it is asked about.</summary>
public class CoreCustomUnitPartAnalyticSingle
{
    private CoreCustomUnitPartAnalyticBase? _unitPartAnalytics;
    private readonly List<CoreCustomUnitPartAnalyticSlotInfo> _suggestResult = [];
    private readonly HashSet<int> _usedParts = [];

    /// <summary>The findings of the last run.</summary>
    public IReadOnlyList<CoreCustomUnitPartAnalyticSlotInfo> suggestResult => _suggestResult;

    public bool Analyze(CustomUnit unit)
    {
        if (!GameClient.isLoginOK) return false;
        _usedParts.Clear();
        _suggestResult.Clear();
        _unitPartAnalytics ??= new CoreCustomUnitPartAnalyticBase(unit, _usedParts);
        return _unitPartAnalytics.Analyze(_suggestResult, useNewPartOnly: true);
    }
}
