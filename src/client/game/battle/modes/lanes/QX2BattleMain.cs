namespace Game;

/// <summary>Runs the standard lane battle: the player against the computer on three lanes.</summary>
public partial class QX2BattleMain : BattleController
{
    private const int chlCount = QXConst.battleQXMoveChannelCount;

    /// <summary>In the first seconds no turret can be hurt much.</summary>
    private const float battleTurretShieldUnlockTime = 20;

    /// <summary>How close ships may appear, as a share of their radii.</summary>
    private const float arrivalDistance = 0.9f;

    /// <summary>How far apart sideways, as a share of their radii, ships stand beside each other and not one behind the other.</summary>
    private const float columnWidth = 0.4f;

    /// <summary>How far behind the start line there is room; beyond it lies the base.</summary>
    private const float arrivalRoom = 350;

    private const string tutorialQuitDialog = "MessageBoxQuitTutorialBattle";

    /// <summary>A tutorial can't be left before this.</summary>
    private const float tutorialPauseTime = 15;

    private const int subChannels = QXConst.subChannelCount;

    /// <summary>For the script of the win screen: which quests are met, and the stars for them, now and before.</summary>
    public static bool[] resultQuest = new bool[3];

    public static int resultStar;
    public static int resultStarOld;

    [Authored] public QX2BattlePlayUI? uiPlay;

    /// <summary>Story dialogs appear in it.</summary>
    [Authored] public SceneObject? uiTutorial;

    [Authored] public Camera? battleCamera;

    /// <summary>The capture point of each lane.</summary>
    [Authored] public List<QX2ChannelCapture> channelCaptures = [];

    [Authored] public List<QX2ChannelIndictor> channelIndictor = [];
    [Authored] public Color player0Color = new(0, 1, 1);
    [Authored] public Color enemy1Color = new(1, 0, 0);

    /// <summary>The base of each player.</summary>
    public readonly BaseHull[] baseHulls = new BaseHull[2];

    public QX2PlayerBuilding player0Building = null!;
    public QX2PlayerBuilding enemy1Building = null!;
    public BaseSkill? player0Skill;
    public BaseSkill? enemy1Skill;
    public readonly QXItemSkill player0itemSkill = new();
    public QX3PlayerAI enemyAi = null!;
    public QXAutoBattlePlayerAI playerAutoBuildAi = null!;

    /// <summary>Which fleet slots the automatic builder may use.</summary>
    public bool[] autoBuildSlot = [];

    /// <summary>
    /// For scripts that build for the player: the places in his build list that cost build points, and those that cost skill points.
    /// </summary>
    public readonly List<int> autoBattleUnits1 = [];

    public readonly List<int> autoBattleUnits2 = [];
    public int autoBattleNextUnit1 = -1;
    public int autoBattleNextUnit2 = -1;
    public readonly QX3Analysis autoBattleAnalysis = new();

    /// <summary>What the quest line says of bosses.</summary>
    public bool bossKillMission;

    public bool bossKillLeastMission;
    public int bossKillLeastCount;

    /// <summary>Mission events hold the turrets' shields locked with these.</summary>
    public bool eventTurretShieldLock_ME;

    public bool eventTurretShieldLock;
    public bool eventPlayerTurretShieldLock;
    public bool eventTurretFirstShieldLock = true;

    /// <summary>What mission events add to the quest line in this frame.</summary>
    public string meQuestInfo = "";

    public string questInfo = "";
    public int missionLevel;

    /// <summary>The brief before the battle has been closed.</summary>
    public bool questDiglogClose;

    /// <summary>Ships that scripts may have made before the battle needs them.</summary>
    public readonly TalentTechReinforceUnitInfo talentTechReinforceUnitInfo1 = new("Human_Rogue", "Human_Flash", 6);
    public readonly TalentTechReinforceUnitInfo talentTechReinforceUnitInfo2 = new("Human_Medic", "Human_Cruiser", 2);
    public readonly TalentTechReinforceUnitInfo talentTechReinforceUnitInfo3 = new("Human_Factory", "Human_Guard", 1);

    /// <summary>How full each strip of a lane is, by player and lane.</summary>
    public readonly SubChlUse[][][] subChlUses = [NewSubChl(), NewSubChl()];

    private Action<QXUnitAI, int, int> listUpdate = null!;
    private bool isCrowdTold;

    static QX2BattleMain() => Engine.OnReset(() =>
    {
        instance = null;
        resultQuest = new bool[3];
        resultStar = 0;
        resultStarOld = 0;
    });

    public static QX2BattleMain? instance { get; private set; }

    public SafeBox safeBox { get; private set; } = null!;

    protected override (string win, string lose) screens => ("BattleQXWinUI", "BattleQXLoseUI");
    protected override (string win, string lose) screenScripts => ("QX2BattleWinUI", "QX2BattleLoseUI");
    protected override string quitDialog => gameMode == QXGameMode.Movie ? "MessageBoxQuitDrill" : "MessageBoxQuitBattle";

    private static QXMissionList.Mission mission => QXMissionDefine.Get(gameMode, missionId, diffcult);

    protected override Action[] FrameSteps() =>
    [
        () => player0Skill?.OnUpdate(),
        () => enemy1Skill?.OnUpdate(),
        () => playerAutoBuildAi.Update(),
        WalkLanes,
        SlowDownCrowds,
        BuffQXBattleChannelCapture.OnMainUpdate,
        player0Building.Update,
        enemy1Building.Update,
        () => enemyAi.Update(),
        PlayEvents,
        TimeOut,
        LockTurrets,
    ];

    private void WalkLanes()
    {
        ClearSubChl();
        QXBattle.UpdateList(listUpdate);
    }

    /// <summary>Many ships on the lanes slow down the recovery of build points.</summary>
    private void SlowDownCrowds()
    {
        const float greatestLoss = 0.4f;
        var crowd = -ConfigMisc._.UnitCountToPointDown.value;
        foreach (var lane in QXBattle.chlUnits![0])
            foreach (var ai in lane)
                if (ai.unit is not SimpleUnit { creator: CustomUnit }) crowd++;
        if (crowd > 0) TellOfCrowds();
        var loss = player0Building.recoverSpeed * ConfigMisc._.PointDownPercent * 0.01f * Math.Max(crowd, 0);
        player0Building.crowdRecoverSpeedLoss = Math.Min(loss, greatestLoss);
    }

    /// <summary>Once in a player's life: when it first happens to him, and nobody's words cover the notice.</summary>
    private void TellOfCrowds()
    {
        if (isCrowdTold || QXWorldData.userState.HasTutorial(TutorialStateName.Crowd)) return;
        if (missionEvents.Exists(static mission => mission is TutorialEvent { isSpeaking: true })) return;
        // Without the server the lesson isn't noted, and would come again in each frame.
        isCrowdTold = true;
        KestMsgScrollManager.ShowMsg(KestLocalization.FormatScene("CrowdSlowsPoints", ConfigMisc._.UnitCountToPointDown.value));
        DataAPI.UserState_TutorialAdd(TutorialStateName.Crowd);
    }

    private void LockTurrets()
    {
        var isStart = QXBattle.gameTimer <= battleTurretShieldUnlockTime && eventTurretFirstShieldLock;
        baseHulls[0].LockTurretShield(isStart || eventPlayerTurretShieldLock, missionLevel);
        baseHulls[1].LockTurretShield(isStart || eventTurretShieldLock_ME || eventTurretShieldLock, missionLevel);
    }

    /// <summary>Whether the mission lets units of a defence type into the battle.</summary>
    public bool IsDefenceTypeLimit(DefenceType defenceType) => mission.defenceTypeLimit switch
    {
        DefenceTypeLimit.Light => defenceType != DefenceType.Light,
        DefenceTypeLimit.Middle => defenceType != DefenceType.Middle,
        DefenceTypeLimit.Heavy => defenceType != DefenceType.Heavy,
        DefenceTypeLimit.Super => defenceType != DefenceType.Super,
        DefenceTypeLimit.MiddleAndHeavy => defenceType is not (DefenceType.Middle or DefenceType.Heavy),
        _ => true,
    };

    /// <summary>The player has changed which slots may build by themselves.</summary>
    public void OnAutoBuildChange()
    {
        var before = autoBuildSlot.ToArray();
        for (var i = 0; i < autoBuildSlot.Length; i++) autoBuildSlot[i] = QXOption.missionAutoBattle && QXOption.autoFleetSlots[i];
        var hasSameShips = autoBuildSlot.Take(fleetSlots).SequenceEqual(before.Take(fleetSlots));
        if (!QXOption.missionAutoBattle || !hasSameShips) playerAutoBuildAi.InitSimpleUnit(autoBuildSlot);
        playerAutoBuildAi.InitCustomUnit(autoBuildSlot);
    }

    protected override void OnDestroy()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }

    protected override bool OnEscape()
    {
        if (gameMode != QXGameMode.Tutorial) base.OnEscape();
        else if (!BackKey.CloseTop() && QXBattle.gameTimer > tutorialPauseTime) BattleTutorialPause();
        return questDiglogClose;
    }

    public void BattleTutorialPause()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick, 1);
        if (QXBattle.isGameStop) return;
        if (QXBattle.isGamePause) Resume();
        else Pause(tutorialQuitDialog);
    }

    /// <summary>The player stays in the tutorial.</summary>
    public void BattleTutorialPauseReturn() => Resume();

    /// <summary>Scripts may call it; the battle sends none of these ships by itself.</summary>
    public void CreateTalentTechReinforceUnits() { }

    /// <summary>Makes and frees such ships one a frame, so that their first coming doesn't stall the battle.</summary>
    public IEnumerator<Wait> PrecreateTalenetTechReinforceUnits(TalentTechReinforceUnitInfo info)
    {
        var first = Enumerable.Repeat(info.info1, info.count1 * chlCount);
        var second = Enumerable.Repeat(info.info2, info.count2 * chlCount);
        foreach (var ship in first.Concat(second))
        {
            var unit = _PrecreateUnit(0, ship);
            yield return Wait.frame;
            unit.Living()?.ForceFree();
        }
    }

    /// <summary>A unit with its AI of which the battle knows nothing.</summary>
    public Unit? _PrecreateUnit(int playerId, DataGenericUnit info)
    {
        if (MakeSimple(playerId, info) is not { } unit) return null;
        unit.channel = 0;
        QXUnitAI.Create(unit, RoleOf(info.name).ai);
        return unit;
    }

    private static SubChlUse[][] NewSubChl() => [new SubChlUse[subChannels], new SubChlUse[subChannels], new SubChlUse[subChannels]];

    private static float LeftOf(int lane) => QXBattle.channelPosX[lane] - QXConst.battleQXmoveChannelHalfWidth;

    private void ClearSubChl()
    {
        foreach (var lanes in subChlUses)
            foreach (var lane in lanes) Array.Clear(lane);
    }

    public void UnitListUpdate(QXUnitAI ai, int playerId, int channel)
    {
        CalcSubChlUse(ai, subChlUses[playerId][channel], channel);
        if (QXBattle.isGameStop && ai.PeekCmd() != QXUnitAI.Stop) StopUnit(ai);
    }

    public static void CalcSubChlUse(QXUnitAI ai, SubChlUse[] subChlUse, int channel)
    {
        var strip = Numbers.Truncate((ai.unit.position.x - LeftOf(channel)) / QXConst.subChannelSpace);
        ai.subChl = Math.Clamp(strip, 0, subChlUse.Length - 1);
        var reach = ai.unit.unitSize switch
        {
            UnitSize.Middle or UnitSize.Large => 1,
            UnitSize.VeryLarge => 2,
            UnitSize.Huge => 3,
            _ => 0,
        };
        var first = Math.Max(ai.subChl - reach, 0);
        var last = Math.Min(ai.subChl + reach, subChlUse.Length - 1);
        for (var i = first; i <= last; i++)
        {
            if (ai.unit.isVeryLarge) subChlUse[i].locked = true;
            else subChlUse[i].count++;
        }
    }

    /// <summary>The emptiest strip; among equal ones the nearest to the preferred one, which is drawn when it is -1.</summary>
    public static int _SelectLeastUnitSubChl(SubChlUse[] subChlUses, int priorPos)
    {
        var length = subChlUses.Length;
        if (priorPos < 0) priorPos = KestRandom.Range(0, length);
        var (best, least) = (-1, int.MaxValue);
        for (var i = 0; i < length; i++)
        {
            // One to the left, one to the right, two to the left, and so on, around the ends.
            var away = (i + 1) / 2 * (i % 2 == 0 ? 1 : -1);
            var place = (priorPos + away + length) % length;
            if (!subChlUses[place].locked && subChlUses[place].count < least) (best, least) = (place, subChlUses[place].count);
        }
        return best < 0 ? KestRandom.Range(0, length) : best;
    }

    private float PickX(int playerId, int lane, Unit unit)
    {
        var strip = _SelectLeastUnitSubChl(subChlUses[playerId][lane], unit.isVeryLarge ? subChannels / 2 : -1);
        return LeftOf(lane) + (strip + KestRandom.Range(0, 2)) * QXConst.subChannelSpace;
    }

    /// <summary>Ships stand still while they appear, so one that comes to the same place waits behind them, if there is room.</summary>
    private static Vector3 BehindOthers(Unit unit, int lane, Vector3 wanted)
    {
        var back = unit.playerId == 0 ? -1 : 1;
        // A field begins in front of the line, among the ships that it is for.
        if (wanted.y * back < QXBattle.battleStartPosY) return wanted;
        var end = back * (QXBattle.battleStartPosY + arrivalRoom);
        var place = wanted;
        while (place.y * back < end * back && InTheWay(unit, lane, place, arrivalDistance * 0.99f) is { } other)
            place.y = back * Math.Min((other.position.y + back * Radii(unit, other) * arrivalDistance) * back, end * back);
        return place.y == end && InTheWay(unit, lane, place, arrivalDistance / 2) != null ? wanted : place;
    }

    /// <param name="closest">How near others may be, as a share of the radii.</param>
    private static Unit? InTheWay(Unit unit, int lane, Vector3 place, float closest)
    {
        foreach (var ai in QXBattle.chlUnits![unit.playerId][lane])
        {
            var other = ai.unit;
            var (radii, away) = (Radii(unit, other), (Vector2)(other.position - place));
            if (other != unit && !other.isDie && Math.Abs(away.x) < radii * columnWidth && away.length < radii * closest) return other;
        }
        return null;
    }

    private static float Radii(Unit one, Unit other) => one.boundRadius + other.boundRadius;

    /// <summary>Two kinds of ships, and how many of each come on a lane.</summary>
    public sealed class TalentTechReinforceUnitInfo(string name1, string name2, int count)
    {
        public readonly DataGenericUnit info1 = new() { name = name1 };
        public readonly DataGenericUnit info2 = new() { name = name2 };
        public int count1 = count;
        public int count2 = count;
    }
}
