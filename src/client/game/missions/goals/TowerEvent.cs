namespace Game;

/// <summary>Towers that stand on the field for one side, each on a foot whose fall is counted.</summary>
/// <param name="fallKey">The notice when a foot falls.</param>
public abstract class TowerEvent(int player, string fallKey) : MissionEvent
{
    /// <summary>Towers farther from the middle than this belong to the outer lanes.</summary>
    private const int middleLaneReach = 400;

    /// <summary>The feet of the towers.</summary>
    public readonly List<Unit> towerList = [];

    protected QXMissionList.Mission _mission = null!;
    protected int _towerDeadCount;

    protected static QX2BattleMain main => QX2BattleMain.instance!;

    protected virtual string footName => "Human_TowerBase";

    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        _mission = mission;
        var fields = paramStr.Split(',');
        var count = Numbers.ParseInt(fields[1]);
        var towerName = fields[2].Split('/', StringSplitOptions.TrimEntries);
        var (posX, posY) = (fields[3].Split('/'), fields[4].Split('/'));
        for (var i = 0; i < count; i++) Build(towerName[i], new Vector3(Numbers.ParseInt(posX[i]), Numbers.ParseInt(posY[i])));
    }

    private void Build(string towerName, Vector3 position)
    {
        var lane = position.x switch
        {
            < -middleLaneReach => 0,
            > middleLaneReach => 2,
            _ => 1,
        };
        Place<QXUnitAI_Tower>(towerName, position, ai => ai.Init(player, lane));
        towerList.Add(Place<QXUnitAI_TowerBase>(footName, position, ai => ai.Init(player, lane, OnFootDead)));
    }

    private Unit Place<T>(string name, Vector3 position, Action<T> init) where T : QXUnitAI
    {
        var unit = UnitManager.CreateSimpleUnit(QXBattle.players![player], name, _mission.level, _mission.star, useAttackDistance2: false);
        unit.ResetPosition(position, player == 0 ? 0 : 180);
        var ai = (T)QXUnitAI.Create(unit, typeof(T));
        init(ai);
        ai.isEntered = false;
        unit.Valid();
        QXBattle.AddUnit(unit, ai);
        return unit;
    }

    private void OnFootDead()
    {
        _towerDeadCount++;
        KestMsgScrollManager.ShowSceneMsgWithKey(fallKey);
    }
}
