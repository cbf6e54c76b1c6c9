namespace Game;

/// <summary>What the battles of two whole fleets share: one lane without bases, three minutes, and the side that is left wins.</summary>
public abstract class FleetBattleController : BattleController
{
    public const int channel = 0;
    public const int chlCount = 1;

    protected const int gameTime = 180;

    /// <summary>Guns sit up to this far behind the middle of their ship.</summary>
    protected const float gunMargin = 150;

    /// <summary>After this share of its time the battle runs faster.</summary>
    private const float hurryAfter = 0.666f;

    private const float endDelay = 3;

    [Authored] public FleetBattlePlayUI uiPlay = null!;

    /// <summary>Left to scripts; these battles teach nothing by themselves.</summary>
    [Authored] public SceneObject? uiTutorial;

    /// <summary>What is played in place of the usual music.</summary>
    [Authored] public AudioClip? ownMusic;

    /// <summary>The empty markers that stand for each side's base.</summary>
    public readonly Unit[] baseUnits = new Unit[2];

    /// <summary>By side, the units that are still to come; a side that waits for some has not lost.</summary>
    protected readonly int[] arrivals = new int[2];

    /// <summary>The way to win that scripts and test tools have.</summary>
    public sealed class SafeBox(FleetBattleController main)
    {
        public void GameWin(float delay)
        {
            if (main.Decide(winner: 0)) main.Win(delay);
        }
    }

    public SafeBox safeBox { get; private set; } = null!;

    protected abstract PlayerData enemy { get; }
    protected abstract int music { get; }

    /// <summary>Whether the music of bosses plays in any case.</summary>
    protected virtual bool isBossFight => false;

    /// <summary>How far behind its place a unit begins when it flies in.</summary>
    protected abstract float enterOffset { get; }

    /// <summary>Tells <see cref="QXBattle"/> the mode and the field.</summary>
    protected abstract void SetField();

    /// <summary>Has the player's data checked by the server.</summary>
    protected abstract void CheckData(Action onSucc);

    protected abstract void PrepareLoot(QXBattleLoot loot);

    /// <summary>Puts both fleets on the field.</summary>
    protected abstract IEnumerator<Wait> PlaceFleets();

    protected override void OnCreate()
    {
        safeBox = new SafeBox(this);
        if (QXBattleSceneMain.isIdle) return;
        QXBattle.InitClear();
        QXBattle.missionId = QXSetting.missionId;
        QXBattle.gameTime = gameTime;
        SetField();
        MakeScreens();
    }

    protected override void OnStart()
    {
        if (QXBattleSceneMain.isIdle) return;
        uiPlay.sceneObject.SetActive(false);
        CoverScreen();
        QXAudioPlayer.StopBGM();
        QXAudioPlayer.battleAudioEnable = true;
        CheckData(_InitBattle);
        QXAudioPlayer.PlayBGM(music, true, isBossFight ? null : ownMusic);
    }

    public void _InitBattle() => StartRoutine(_InitBattleAsync());

    public void OnClickPause() => BattlePause();

    public void GameLose(float delay)
    {
        if (Decide(winner: 1)) Lose(delay);
    }

    protected override Action[] FrameSteps()
    {
        Action<QXUnitAI, int, int> listUpdate = UnitListUpdate;
        return [() => QXBattle.UpdateList(listUpdate), UpdateEvents, TimeOut, Hurry, CountFleets];
    }

    protected virtual void UnitListUpdate(QXUnitAI ai, int playerId, int channel)
    {
        if (QXBattle.isGameStop && ai.PeekCmd() != QXUnitAI.Stop) StopUnit(ai);
    }

    protected override void _GameStop()
    {
        KestTimeScaleManager.gameTimeScale = 1;
        base._GameStop();
    }

    /// <summary>The field with its sizes, and the margins around it in which units and their makers are safe.</summary>
    protected static void SetFieldSize(Vector2 half, Vector2 mostHalf, float safeMargin)
    {
        Rect Around(float margin) => Rect.FromEdges(-half.x - margin, -half.y - margin, half.x + margin, half.y + margin);
        (QXBattle.battleFieldHalfX, QXBattle.battleFieldHalfY) = (half.x, half.y);
        (QXBattle.battleFieldMaxHalfX, QXBattle.battleFieldMaxHalfY) = (mostHalf.x, mostHalf.y);
        QXBattle.battleSafeRect = Around(safeMargin);
        QXBattle.battleCreatorSafeRect = Around(safeMargin + 100);
    }

    /// <summary>Sets a unit on the field, facing the enemy, and gives it its AI.</summary>
    /// <param name="behind">How far behind the position it begins.</param>
    protected QXUnitAI Place(Unit unit, Vector3 position, float behind, string aiName, int buildPoint)
    {
        var isOwn = unit.playerId == 0;
        unit.channel = channel;
        unit.ResetPosition(position + new Vector3(0, isOwn ? -behind : behind), isOwn ? 0 : 180);
        var ai = QXUnitAI.Create(unit, aiName);
        ai.buildPoint = buildPoint;
        ai.Init(baseUnits[1 - unit.playerId], unit.playerId, channel);
        return ai;
    }

    protected void FlyIn(QXUnitAI ai)
    {
        ai.PushCmd(QXUnitAI.QXCruiseEnter, new Vector3(0, enterOffset), 0);
        ai.PushCmd(QXUnitAI.QXMove, 0);
    }

    protected static void UnloadScene()
    {
        ScreenLoading.UnloadBattle();
        FullScreenBlockController.instance.Living()?.blackMask.Hide(hard: true); // now the loading screen covers the empty field
    }

    private IEnumerator<Wait> _InitBattleAsync()
    {
        yield return Wait.Until(() => GameClient.isLoginOK);
        PrepareBattle();
        yield return Wait.For(StartRoutine(PlaceFleets()));
        uiPlay.sceneObject.SetActive(true);
        uiPlay.Init();
        Begin();
    }

    private void PrepareBattle()
    {
        QXBattle.InitPlayer(QXWorldData.player, enemy);
        for (var side = 0; side < baseUnits.Length; side++) baseUnits[side] = MakeMarker(side);
        QXBattle.InitChlUnit(chlCount, hasOtherUnit: false);
        QXBattle.InitEmptyBase(baseUnits);
        QXBattle.Init();
        PrepareLoot(QXBattle.loot!);
        QXItemDropper.Init();
        foreach (var player in QXBattle.players!) player.CalcGlobal();
    }

    private static EmptyUnit MakeMarker(int side)
    {
        var place = new Vector3(0, side == 0 ? -QXBattle.battleBasePosY : QXBattle.battleBasePosY);
        var marker = new SceneObject("EmptyBase") { localPosition = place }.Add<EmptyUnit>();
        marker.Init(QXBattle.players![side], "EmptyBase");
        return marker;
    }

    private static void Hurry()
    {
        if (QXBattle.gameTimer > hurryAfter * QXBattle.gameTime) QX2BattlePlaySpeedButton.SetTempSpeedUp(1);
    }

    private void CountFleets()
    {
        var own = CountShips(side: 0);
        var theirs = CountShips(side: 1);
        uiPlay.SetFleetInfo(own, theirs);
        if (own + arrivals[0] < 1) GameLose(endDelay);
        if (theirs + arrivals[1] < 1) safeBox.GameWin(endDelay);
    }

    /// <summary>Small craft and units that have strayed off the field keep no side alive.</summary>
    internal static bool IsFighting(Unit unit) =>
        unit != null && !unit.isFree && unit.defenceType != DefenceType.Mini && !QXBattle.IsOutOfBattleFieldMax(unit.position, 0);

    private static int CountShips(int side)
    {
        if (QXBattle.chlUnits![side][channel].Count == 0) return 0;
        var count = 0;
        foreach (var unit in UnitManager.GetUnits(side))
        {
            if (IsFighting(unit)) count++;
        }
        return count;
    }
}
