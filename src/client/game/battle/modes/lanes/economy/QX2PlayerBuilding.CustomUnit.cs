namespace Game;

/// <content>The units of the player's own design: one at a time, with a pause after each.</content>
public partial class QX2PlayerBuilding
{
    private const float customUnitCDFirst = 5;
    private const float customUnitCD = 5;

    /// <summary>The ids of the designs that are still to come.</summary>
    public readonly List<int> customUnitList = [];

    /// <summary>How many there were at the start.</summary>
    public int customUnitCount;

    public float customUnitCreateCDTimer;
    public float customUnitCreateCDDuration;

    /// <summary>The one that is on the field.</summary>
    public CustomUnit? _currentCustomUnit;

    public int currentCustomUnitId => isCustomUnitJoined ? _currentCustomUnit!.customUnitId : customUnitList.FirstOrDefault();
    public int currentCustomUnitCount => customUnitList.Count + (isCustomUnitJoined ? 1 : 0);
    public bool isNoneCustomUnit => currentCustomUnitCount == 0;
    public bool isCustomUnitReady => customUnitCreateCDTimer <= 0;
    public bool isCustomUnitJoined => _currentCustomUnit != null;
    public float custsomUnitRatio => customUnitCreateCDDuration > 0 ? customUnitCreateCDTimer / customUnitCreateCDDuration : 0;

    public void SetCustomUnit(IEnumerable<int> customUnitInUse)
    {
        customUnitList.AddRange(customUnitInUse.Where(id => id >= 1));
        customUnitCount = customUnitList.Count;
    }

    /// <summary>Sends the next one, if it is ready.</summary>
    public void CreateCustomUnit(int channelIdx, float offsetX)
    {
        if (customUnitList.Count == 0 || !isCustomUnitReady || isCustomUnitJoined) return;
        var id = customUnitList[0];
        customUnitList.RemoveAt(0);
        _currentCustomUnit = QX2BattleMain.instance!.CreateCustomUnit(_playerId, id, channelIdx, 0, offsetX);
        customUnitCreateCDTimer = customUnitCreateCDDuration = customUnitCD;
    }

    private void CoolDownCustomUnit()
    {
        if (isCustomUnitJoined) return;
        _currentCustomUnit = null;
        customUnitCreateCDTimer = Math.Max(0, customUnitCreateCDTimer - Time.step);
    }
}
