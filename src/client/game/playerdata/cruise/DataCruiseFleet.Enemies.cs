namespace Game;

/// <content>Whom a patrol meets next.</content>
public partial class DataCruiseFleet
{
    private const float percent = 100;

    /// <summary>The kind of the next enemy; without one it is drawn.</summary>
    public QXCruiseMode nextModeSuggest;

    /// <summary>How many requests that clear its enemy are unanswered; until none is, it meets no new one.</summary>
    public int lockRefreshEnemy;

    public DataCruiseEnemy cruiseEnemy => QXWorldData.cruiseEnemies.Get(id);

    /// <summary>The chances of each kind of enemy are in percent; what they leave over are skirmishes.</summary>
    public float battlePVPProb => ConfigCruise.GetFleetInfo(id).battlePVPProb;

    public float battleBossProb => ConfigCruise.GetFleetInfo(id).battleBossProb;
    public float battleNormalProb => ConfigCruise.GetFleetInfo(id).battleNormalProb;

    public QXCruiseMode RandomMode() => DrawMode(battlePVPProb);
    public QXCruiseMode RandomMode_NoPVP() => DrawMode(pvpProb: 0);

    private QXCruiseMode DrawMode(float pvpProb)
    {
        var draw = KestProbabilityFloat.FastNew(percent);
        if (draw.Test(pvpProb)) return QXCruiseMode.PVP;
        if (draw.Test(battleBossProb)) return QXCruiseMode.Boss;
        return draw.Test(battleNormalProb) ? QXCruiseMode.Normal : QXCruiseMode.Guerrilla;
    }

    /// <summary>Finds an enemy for a patrol that can fight, and drops that of one that can't.</summary>
    public void DTCL_RefreshEnemy()
    {
        if (!GameClient.isLoginOK || DataCruiseFleetList.isInSettle || lockRefreshEnemy > 0) return;
        if (isLocked || !isReady || !isInCruising || battleCount < 1) cruiseEnemy.DTRL_Clear(this);
        else if (cruiseEnemy.isEmpty) Meet(nextModeSuggest == QXCruiseMode._None ? RandomMode() : nextModeSuggest);
    }

    private void Meet(QXCruiseMode mode)
    {
        nextModeSuggest = QXCruiseMode._None;
        if (mode != QXCruiseMode.PVP) cruiseEnemy.DTRL_PreparePVE(this, mode);
        else cruiseEnemy.DTRL_PreparePVP(this)?.AddRspFail(request =>
        {
            if (request.rspCode == RspCode.GameError_PVPNoPlayerMatched) cruiseEnemy.DTRL_PreparePVE(this, RandomMode_NoPVP());
        });
    }

    /// <summary>Draws an enemy to beat without a battle; false for one that has to be fought, which is then the next.</summary>
    public bool GetForFastFight(out QXCruiseEnemyInfo? info)
    {
        var mode = RandomMode();
        var skipsBosses = ConfigPrivilege.cruiseBossModeFastBattle && QXOption.cruiseBossModeFastFightEnable;
        var needsBattle = mode == QXCruiseMode.PVP || (mode == QXCruiseMode.Boss && !skipsBosses);
        nextModeSuggest = needsBattle ? mode : QXCruiseMode._None;
        info = needsBattle ? null : DataCruiseEnemy.CreateEnemyInfoForFastFight(this, mode);
        return info is not null;
    }
}
