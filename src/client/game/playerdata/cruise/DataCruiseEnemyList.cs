namespace Game;

/// <summary>The enemies that wait for the player's cruise fleets.</summary>
public class DataCruiseEnemyList() : DataMirror(dataTarget)
{
    public const string dataTarget = "cruiseEnemies";

    private readonly Dictionary<int, DataCruiseEnemy> enemies = [];

    /// <summary>An empty one for a fleet that has none.</summary>
    public DataCruiseEnemy Get(int fleetId)
    {
        if (!enemies.TryGetValue(fleetId, out var enemy)) enemies[fleetId] = enemy = new DataCruiseEnemy(fleetId);
        return enemy;
    }

    public void DTRL_OnEvent_SettleStart()
    {
        foreach (var enemy in enemies.Values) enemy.DTRL_OnEvent_SettleStart();
    }

    protected override bool isCounted => false;

    protected override void Read(Json data)
    {
        enemies.Clear();
        data.Each(record => enemies[record.Int("id")] = new DataCruiseEnemy(record));
    }
}
