namespace Game;

/// <summary>Runs the standard lane battle: the player against the computer on three lanes.</summary>
public partial class QX2BattleMain : BattleController
{
    private const int chlCount = QXConst.battleQXMoveChannelCount;

    /// <summary>In the first seconds no turret can be hurt much.</summary>
    private const float battleTurretShieldUnlockTime = 20;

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

    private Action<QXUnitAI, int, int> listUpdate = null!;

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
        if (QXWorldData.userState.HasTutorial(TutorialStateName.Crowd)) return;
        if (missionEvents.Exists(static mission => mission is TutorialEvent { isSpeaking: true })) return;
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
}
