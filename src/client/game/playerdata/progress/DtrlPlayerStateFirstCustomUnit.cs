namespace Game;

/// <summary>Remembers with which of the starters' ships the player began.</summary>
public class DtrlPlayerStateFirstCustomUnit
{
    public const string stateName = "FirstCustomUnitId";

    private static readonly string[] starters = ["Human_Mini", "Human_Mini1"];

    /// <summary>Counts the starters' ships from 1; 0 while it isn't known.</summary>
    public int firstId { get; private set; }

    public string customUnitName { get; private set; } = "";

    public void Load()
    {
        if (!QXWorldData.userState.HasTutorial(TutorialStateName.Tutorial1, false) || QXWorldData.customUnits.count == 0) return;
        customUnitName = QXWorldData.states.GetStr(stateName);
        firstId = QXWorldData.states.GetInt(stateName);
    }

    /// <summary>Tells the server; an id of no starter's ship does nothing.</summary>
    public void Set(int id)
    {
        if (starters.ElementAtOrDefault(id - 1) is { } name) DataAPI.PlayerStates_SetValue(Remember(name));
    }

    public void AS_SetState(string name, Json req) => QXWorldData.states.AS_SetValue(Remember(name), req);

    private PlayerStateValueSet Remember(string name)
    {
        var id = Array.IndexOf(starters, name) + 1;
        if (id > 0) firstId = id;
        customUnitName = name;
        return new PlayerStateValueSet(stateName) { setInt = id > 0, valueInt = id, setStr = true, valueStr = name };
    }
}
