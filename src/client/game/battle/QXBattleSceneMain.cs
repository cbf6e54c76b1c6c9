namespace Game;

/// <summary>Prepares a battle scene, and sequences its ways out: won, lost or left.</summary>
public partial class QXBattleSceneMain : Component
{
    /// <summary>Shown when the battle is won.</summary>
    [Authored] public SceneObject? battleWinAni;

    static QXBattleSceneMain() => Engine.OnReset(() => instance = null);

    public static QXBattleSceneMain? instance { get; private set; }

    /// <summary>The scene was opened before the game had begun; nothing in it runs.</summary>
    public static bool isIdle => !QXFirstLoadingState.gameInitAndLoginOK;

    protected override void OnCreate()
    {
        instance = this;
        if (battleWinAni != null) battleWinAni.SetActive(false);
        BattleTimer.Create(sceneObject);
        BattleLogicFrame.Create(sceneObject);
        Tweens.KillAll();
        if (isIdle) return;
        KestTimeScaleManager.Clear(0);
        GC.Collect();
        KestLua.KestLuaClient.LuaGC();
        Common.InitScene(GameState.Battle, "QXBattle");
        BattleTextPopManager.Init();
        QXBattleReportButton.ResetReportCount();
        NetProblemGameStop.Show();
    }

    protected override void OnStart()
    {
        if (!isIdle) SystemOptionHelper.ApplyDisplayEffectLevel(QXBattle.isBattleQX);
    }

    protected override void OnDestroy()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }

    /// <summary>Time begins to run.</summary>
    public void StartBattle()
    {
        if (!QX2BattlePlaySpeedButton.LoadState()) KestTimeScaleManager.gameTimeScale = 1;
    }
}
