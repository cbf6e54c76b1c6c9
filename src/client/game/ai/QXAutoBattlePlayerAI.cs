namespace Game;

/// <summary>Builds for the player while he lets it.</summary>
public class QXAutoBattlePlayerAI(QX2PlayerBuilding building, bool[] slots)
{
    public readonly QX2PlayerBuilding building = building;
    public bool[] slots = slots;

    public void Update()
    {
        if (Array.IndexOf(slots, true) >= 0) BuildAnything(building);
    }

    public void InitSimpleUnit(bool[] slots) => this.slots = slots;
    public void InitCustomUnit(bool[] slots) => this.slots = slots;

    /// <summary>Sends a ship as soon as there are points for any.</summary>
    internal static void BuildAnything(QX2PlayerBuilding building)
    {
        if (building.point >= 6) building.CreateUnit(EngineRandom.Range(0, building.unitInfos.Count), EngineRandom.Range(0, 3), 1, 0);
    }
}
