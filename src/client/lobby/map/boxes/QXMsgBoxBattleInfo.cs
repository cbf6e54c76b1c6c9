/*
 * Fills the box that describes a battle and decides whether it may be fought, once or as a run of
 * fast fights. ShowSubWindow opens the window and hands the battle to Init, which stores it first
 * because the stars, the group marks and the checks are all worked out from _enterInfo. Init then
 * looks up md and bigMissionId, and only after that draws the goals, marks, drop and buttons. The
 * methods that tell why a battle is refused chain their checks with ??, so the first text found is
 * the answer and null means no objection.
 */
using KestUI;
using static Game.BattleChecks;
using static Game.QXWorldData;

namespace Game;

/// <summary>The box before a mission of the story.</summary>
public sealed class QXMsgBoxBattleInfo : BattleInfoBox
{
    private const int allStars = 3;
    private const int missionsInGroup = 3;
    private const float ringSpeed = 60;

    private static readonly Color cyan = new(0, 1, 1);

    /// <summary>The battle button has been pressed since a box was last filled.</summary>
    public static bool enterBattle;

    [Authored] public Image[] imageStars = [];
    [Authored] public Sprite starOn = null!, starOff = null!;

    /// <summary>How many of today's battles have been fought.</summary>
    [Authored] public Text textLimit = null!;

    /// <summary>A mark and a ring for each mission of the group of three.</summary>
    [Authored] public Image[] imageStage = [], imageCircles = [];

    /// <summary>What earns the three stars, then the two ways to lose.</summary>
    [Authored] public Text[] textQuest = [];

    /// <summary>The mark of the first goal: a star, or the check where no stars can be won.</summary>
    [Authored] public Image imageFirstGoal = null!;
    [Authored] public Sprite check = null!;

    [Authored] public SceneObject goDrop = null!;
    [Authored] public RewardGridListPanel dropList = null!;
    [Authored] public Button buttonPlayDialog = null!;

    /// <summary>Left to scripts, which may write the one and give the other <see cref="OnClickFast3"/>.</summary>
    [Authored] public Text? textStage;
    [Authored] public KestNetButton? buttonFastBattle3;

    private QXMissionList.Mission md = null!;
    private int bigMissionId;
    /// <summary>
    /// The count last written to textLimit. It starts as null, which equals no number, so the first
    /// _SetState writes the text.
    /// </summary>
    private int? shownCounter;

    static QXMsgBoxBattleInfo() => Engine.OnReset(() => enterBattle = false);

    /// <summary>
    /// Kept in the static field, so the pressed state is shared by all boxes of this class and
    /// outlives any one of them until Init or an engine reset clears it.
    /// </summary>
    protected override bool isEntering { get => enterBattle; set => enterBattle = value; }
    protected override int fuelCost => ConfigMisc._.BattleFuelCost;
    protected override int tokenCost => ConfigMisc._.BattleFastFightTokenCost;

    /// <summary>
    /// Has to agree with the level that Init passes to Describe: md.level on hard, md.Recommend
    /// otherwise.
    /// </summary>
    protected override string levelLabel => isHard ? "EnemyLevel" : base.levelLabel;

    /// <summary>
    /// Held at zero when the counter has passed the limit: with a limit of 3 and a counter of 4
    /// none are left, and the box shows 3/3 in red.
    /// </summary>
    private int battlesLeft => Math.Max(ConfigMisc._.MissionBattleCount - missionCounters.Get(bigMissionId), 0);

    /// <summary>The pirates of a chapter's map, who have no stars, no entry in the tables and need no level.</summary>
    private bool isGenerated => _enterInfo.id == 0;

    /// <summary>Hard missions ask for no base level, so the box tells how strong the enemy is.</summary>
    private bool isHard => _enterInfo.diffcult > 0 && !isGenerated;

    /// <summary>The stars, the goals beside that of all battles, the marks of the group and the fast fights that stars allow.</summary>
    private IEnumerable<Component> partsOfStory => [.. imageStars, .. textQuest[1..allStars], .. imageCircles, buttonFastBattle10];

    private int stars => missionPass.GetStarCount(_enterInfo.id, _enterInfo.diffcult);
    /// <summary>
    /// Counted from zero, so missions 4, 5 and 6 give 0, 1 and 2. Adding two rather than
    /// subtracting one keeps the remainder from going negative for id 0, which gives 2.
    /// </summary>
    private int placeInGroup => (_enterInfo.id + missionsInGroup - 1) % missionsInGroup;
    /// <summary>
    /// Finds both the mission's title and its diary entry, so the two texts must share this form,
    /// such as M4 for mission 4.
    /// </summary>
    private string key => $"M{_enterInfo.id}";

    public static QXMsgBoxBattleInfo ShowSubWindow(BattleEnterInfo enterInfo)
    {
        page.ChangeSubWindow("BattleInfo", enterInfo);
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonEnter);
        var box = Open<QXMsgBoxBattleInfo>("MessageBoxBattleInfo", "$BattleInfo", labelButtons);
        box.ReturnToPageOnClose();
        return box.Init(enterInfo);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        buttonPlayDialog.clicked.Add(OnClickPlayDialog);
    }

    public QXMsgBoxBattleInfo Init(BattleEnterInfo enterInfo)
    {
        _enterInfo = enterInfo;
        // The button appears only for missions that have a diary text.
        buttonPlayDialog.sceneObject.SetActive(KestLocalization.GetEmptyIfNull(Common.Story, "Diary", key) != "");
        var hasRoomForAdvice = FirstMissionGuides.Run(enterInfo);
        GlobalPlayer.InitDefault();
        enterBattle = false;
        md = QXMissionDefine.Get(enterInfo.mode, enterInfo.id, enterInfo.diffcult);
        // The record still has the levels of the difficulty that was fought last.
        if (!isGenerated) md.SetDiffcult(enterInfo.diffcult);
        // battlesLeft looks up its counter by this id, so it has to be set before _SetState runs.
        bigMissionId = QXUtils.GetBigMissionId(enterInfo.mode, enterInfo.diffcult, enterInfo.id);

        textTitle.text = isGenerated
            ? QXUtils.GetGameModeText(enterInfo.mode, enterInfo.diffcult, enterInfo.id)
            : $"{QXUtils.GetMissionIdDesc(enterInfo.diffcult, enterInfo.id, false)} {KestLocalization.GetScene("Mission", key)}";
        Describe(md, isGenerated ? "HelpPirate" : md.quest.missionMode, isHard ? md.level : md.Recommend);
        foreach (var (i, star) in imageStars.Index()) star.sprite = i < stars ? starOn : starOff;
        foreach (var part in partsOfStory) part.sceneObject.SetActive(!isGenerated);
        imageFirstGoal.sprite = isGenerated ? check : starOn;
        ShowQuests(md.quest);
        ShowStageMarks();
        foreach (var (i, icon) in commonUnitIcon.Index()) icon.InitFromMission(enterInfo.id, i);
        ShowDrop();
        _SetState();
        // Comes last, over a filled box. Run can return true although it has just asked for a
        // guide, as for mission 1 with a ship in the first slot, so isShown is checked as well to
        // keep the two from overlapping.
        if (hasRoomForAdvice && !KestUIGuide.isShown) QXMsgBoxFleetSuggest.CheckAndShow();
        return this;
    }

    private void ShowQuests(QXMissionList.Quest quest)
    {
        textQuest[0].text = KestLocalization.Format("QuestType", $"{quest.quest1}", quest.questParam1);
        textQuest[1].text = KestLocalization.Format("QuestType", $"{quest.quest2}", quest.questParam2);
        textQuest[2].text = KestLocalization.Format("QuestType", $"{quest.quest3}", quest.questParam3);
        textQuest[3].text = KestLocalization.Format("LoseQuestType", $"{quest.loseQuest1}", quest.loseQuestParam1);
        textQuest[4].text = KestLocalization.Format("LoseQuestType", $"{quest.loseQuest2}", quest.loseQuestParam2);
        // A time limit of zero is no way to lose, so its row is hidden. SetActive is called in
        // either case, which brings the row back when the next mission does have a limit.
        textQuest[4].sceneObject.SetActive(quest is not { loseQuest2: MissionLoseQuestType.WinInTime, loseQuestParam2: 0 });
    }

    private void ShowStageMarks()
    {
        // Only the last mission of a group can complete it, and a pass on normal is what counts,
        // even while the box shows the hard one.
        var isGroupDone = placeInGroup == missionsInGroup - 1 && missionPass.IsPassNormal(_enterInfo.id);
        // For mission 5 the places are cyan, red and grey. For mission 6 they are cyan, cyan and
        // red, and all three turn cyan once it is passed.
        for (var i = 0; i < missionsInGroup; i++) imageStage[i].color = imageCircles[i].color = ColorOf(i);

        Color ColorOf(int place)
        {
            if (place < placeInGroup || isGroupDone) return cyan;
            return place == placeInGroup ? Color.red : Color.grey;
        }
    }

    private void ShowDrop()
    {
        // Drops are looked up for story missions alone. In other modes, or when the lookup finds
        // nothing, the whole drop panel is hidden and dropList is left as it was.
        var entry = _enterInfo.mode == QXGameMode.Mission ? InfoMissionDrop.GetReward(_enterInfo.diffcult, _enterInfo.id) : null;
        var drop = entry is null ? null : RewardFactory.CreateFromQuest(entry);
        goDrop.SetActive(drop is not null);
        if (drop is not null) dropList.Show([drop]);
    }

    protected override void OnStep()
    {
        base.OnStep();
        // The rings turn up to and including this mission's own, so mission 5 turns two of three.
        // Unscaled time keeps them turning at any game speed.
        for (var i = 0; i <= placeInGroup; i++) imageCircles[i].sceneObject.localAngle += ringSpeed * Time.unscaledStep;
    }

    protected override void _SetState()
    {
        base._SetState();
        int limit = ConfigMisc._.MissionBattleCount;
        // The text is built again only when the count has changed.
        if (shownCounter == limit - battlesLeft) return;
        shownCounter = limit - battlesLeft;
        var text = $"{KestLocalization.GetUI("BattleInfoLimit")} {shownCounter}/{limit}";
        textLimit.text = battlesLeft > 0 ? text : $"<color=red>{text}</color>";
    }

    /// <summary>
    /// The day's remaining battles cap the request: asking for 10 with 4 left passes on 4.
    /// </summary>
    protected override int CountFastFights(int most) => QXFastFight.GetFastFightCount(Math.Min(battlesLeft, most));

    protected override string? WhyNoBattle() => WhyNotAllowed() ?? Fuel(fuelCost) ?? WhyNotNow();

    /// <summary>
    /// Asks for more than a single battle does: all three stars at this difficulty, and the tokens.
    /// The order decides which reason the player reads first, so missing stars are named before
    /// missing fuel.
    /// </summary>
    protected override string? WhyNoFastFight() => WhyNotAllowed()
        ?? (stars < allStars ? KestLocalization.GetScene("Msg", "FastBattle3StarNeed") : null)
        ?? Fuel(fuelCost) ?? Item(PlayerItemName.FastFightToken, tokenCost) ?? WhyNotNow();

    private string? WhyNotAllowed() => Mode(QXGameMode.Mission) ?? (_enterInfo.diffcult == 0 ? Level(md.Recommend) : null);

    private string? WhyNotNow()
    {
        if (RoomForParts() is { } full) return full;
        if (battlesLeft < 1) return KestLocalization.GetScene("Msg", "BattleCountLimit");

        // Generated battles have no mission id to look up, so they count as open.
        var isOpen = isGenerated || missionPass.IsOpen(_enterInfo.id, _enterInfo.diffcult);
        return isOpen ? null : KestLocalization.GetScene("Msg", "MissionNoOpen");
    }

    protected override void Enter()
    {
        KestUIGuide.Close();
        base.Enter();
    }

    public void OnClickFast3(KestButton button) => FightFast(CountFastFights(3));

    /// <summary>The box makes way for the mission's page of the logbook.</summary>
    public void OnClickPlayDialog()
    {
        // The id is tested first so that no book opens for a generated battle. Without a book the
        // method leaves before hiding the box, since no close callback would bring it back.
        if (_enterInfo.id <= 0 || KestModalDialogManager.ShowWindow("MessageBoxBook") is not { } book) return;
        SetSeen(false);
        book.SetCloseCallback(_ => SetSeen(true));
        book.sceneObject.GetInChildren<BookMainPanel>()!.Show(Common.Story, "Diary", key,
            KestLocalization.GetUI("QXLobby", "MissionTitle"));
    }

    private void SetSeen(bool isSeen)
    {
        // The box is made invisible rather than inactive. Transparency alone would still catch
        // taps, so blocksPointer goes with it.
        var group = sceneObject.GetOrAdd<CanvasGroup>();
        group.alpha = isSeen ? 1 : 0;
        group.blocksPointer = isSeen;
    }
}
