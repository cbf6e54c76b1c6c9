namespace Game;

/// <summary>The markers of units on the world map.</summary>
public class QXMapUnitsData
{
    public const string fileName = "QXMapUnits.xml";

    public List<MapUnit> list = [];

    /// <summary>One marker.</summary>
    public class MapUnit
    {
        /// <summary>Whom a marker stands for.</summary>
        public enum Type { Player, Mission, Pirate }

        public Type type;
        public int palentId, missionId, faction;
        public Vector2 position;
        public float angle;
        public string unitName = "";
    }

    public MapUnit? player => list.Find(unit => unit.type == MapUnit.Type.Player);

    /// <summary>Adds the player's marker.</summary>
    public void Init() =>
        list.Add(new MapUnit { type = MapUnit.Type.Player, faction = QXConst.playerFaction, unitName = "Human_BattleShip" });

    // The map makes its markers anew each time and keeps none, so these three have nothing to do.
    public void Save() { }
    public void AddMissionUnit(int missionId) { }
    public void MapCheck() { }
}
