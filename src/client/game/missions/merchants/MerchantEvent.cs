namespace Game;

/// <summary>Convoys that cross the field; the battle is decided by how many get through and how many are destroyed.</summary>
public abstract class MerchantEvent : MissionEvent
{
    public int deadCount;
    public int passCount;

    /// <summary>The height at which the convoys cross.</summary>
    protected float genPosY;

    protected string merchantName = "";
    protected QXMissionList.Mission _mission = null!;

    /// <summary>
    /// Where one ship of a convoy flies: seen from the leader at an angle in degrees and a distance, and from which side.
    /// </summary>
    protected readonly record struct Place(float angle, float distance, bool isFromLeft)
    {
        public Vector3 offset => KestMath.AngleToDir(angle) * distance;
    }

    protected static QX2BattleMain main => QX2BattleMain.instance!;

    protected abstract bool isWon { get; }
    protected abstract bool isLost { get; }
    protected abstract string questText { get; }

    protected static Place Left(float angle = 0, float distance = 0) => new(angle, distance, isFromLeft: true);
    protected static Place Right(float angle = 0, float distance = 0) => new(angle, distance, isFromLeft: false);

    protected abstract Place[] ReadFormation(string[] fields);
    protected abstract void Launch(Place place);

    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        var fields = paramStr.Split(',');
        _mission = mission;
        genPosY = Numbers.ParseFloat(fields[1]);
        merchantName = fields[5].Trim();
        var formation = ReadFormation(fields);
        EventRounds.Read(fields, 2).Start(() => Array.ForEach(formation, Launch));
    }

    public override void OnUpdate()
    {
        main.eventTurretShieldLock_ME = true;
        if (isWon && !QXBattle.isGameStop) main.safeBox.GameWin();
        if (isLost && !QXBattle.isGameStop) main.GameLose();
        main.meQuestInfo += questText;
    }

    /// <summary>Where a ship begins and ends; the margins tell how far outside the field.</summary>
    protected (Vector3 start, Vector3 goal) Route(Place place, float startMargin, float goalMargin)
    {
        var direction = place.isFromLeft ? 1 : -1;
        var start = place.offset + new Vector3(-direction * (QXConst.battleFieldHalfX + startMargin), genPosY);
        return (start, new Vector3(direction * (QXConst.battleFieldHalfX + goalMargin), start.y));
    }

    /// <summary>For the quest text, when several arrive or fall in the moment of the decision.</summary>
    protected static (int count, int goal) Of(int count, int goal) => (Math.Min(count, goal), goal);

    /// <summary>Those that arrive or fall after the decision count no more.</summary>
    protected static void Tell(string key, int count, int goal)
    {
        if (count <= goal) KestMsgScrollManager.ShowMsg(KestLocalization.FormatScene(key, count, goal));
    }
}
