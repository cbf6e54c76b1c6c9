/*
 * Lets the player pick a difficulty and fills the box with a pirate battle generated for it.
 * ShowSubWindow opens the window and calls Init, which sets the toggles and then runs
 * _SetMissionInfo and _SetState; a tap on another toggle stores the new difficulty and runs the
 * same two again. The difficulty is static, so the choice is still there when the box is next
 * opened, until the engine resets. The needed and recommended levels follow from it, so it must be
 * set before either method runs.
 */
using static Game.BattleChecks;

namespace Game;

/// <summary>The box before a battle against pirates, in which the player chooses how strong they are.</summary>
public sealed class QXMsgBoxBattlePirateInfo : BattleInfoBox
{
    internal const string template = "MessageBoxBattlePirateInfo";

    private const int gangs = 5;
    private const int levelsPerDifficulty = 10;
    private const int levelsToFastFight = 5;
    private const float rowStep = 120;
    private const float rowTime = 0.15f;

    /// <summary>The row of the toggles moves on only while it lies between these.</summary>
    private const float rowLeftmost = -450, rowRightmost = -100;

    /// <summary>Scripts that generate another kind of battle name it here, and the box leaves that battle alone.</summary>
    public static QXPirateMode pirateMode;

    private static int _difficult;

    /// <summary>The row of the toggles, each of which is named by its difficulty.</summary>
    [Authored] public SceneObject chooseDifficultButtons = null!;

    [Authored] public Toggle[] chooseDifficult = [];

    /// <summary>The two gangs of the next battle.</summary>
    private int r0, r1;

    static QXMsgBoxBattlePirateInfo() => Engine.OnReset(() =>
    {
        pirateMode = QXPirateMode.Pirate;
        _difficult = 0;
    });

    protected override bool isEntering { get; set; }
    protected override int fuelCost => ConfigMisc._.BattlePirateFuelCost;
    protected override int tokenCost => ConfigMisc._.BattlePirateTokenCost;

    /// <summary>A mission's level is a condition, but this one only tells how strong the enemy is.</summary>
    protected override string levelLabel => "Threat";

    /// <summary>
    /// Each difficulty adds ten levels to the one that opens the mode, so difficulty 3 needs 30
    /// more, and fast fights another 5 on top of that.
    /// </summary>
    private static int neededLevel => ConfigMisc._.PirateModeOpenLevelCondition + levelsPerDifficulty * _difficult;

    /// <summary>
    /// Difficulties 0 to 4 give 5, 16, 32, 48 and 60: the clamp lifts the first from 0 and lowers
    /// the last from 64. It is only displayed; the checks use neededLevel.
    /// </summary>
    private static int recommendedLevel => Math.Clamp(_difficult * 16, 5, 60);

    public static QXMsgBoxBattlePirateInfo ShowSubWindow()
    {
        page.ChangeSubWindow(page.subWindow, "BattlePirateInfo");
        var box = Open<QXMsgBoxBattlePirateInfo>(template, "$PirateInfo", labelButtons);
        box.ReturnToPageOnClose();
        box.Init();
        return box;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var toggle in chooseDifficult) toggle.changed.Add(ToggleValueChanged);
    }

    public void Init()
    {
        if (!QXWorldData.userState.HasTutorial(TutorialStateName.PirateModeTips))
            KestUIGuide.Show("PirateModeTips", () => DataAPI.UserState_TutorialAdd(TutorialStateName.PirateModeTips));
        GlobalPlayer.InitDefault();
        // Set silently so that ToggleValueChanged does not take this for a tap and generate the
        // battle a second time.
        foreach (var toggle in chooseDifficult) toggle.SetSilently(DifficultyOf(toggle) == _difficult);
        _SetMissionInfo();
        _SetState();
        isEntering = false;
    }

    /// <summary>
    /// The toggles' names are data: one that is not a whole number makes the parse throw.
    /// </summary>
    private static int DifficultyOf(Toggle toggle) => int.Parse(toggle.name, Numbers.culture);

    private void _SetMissionInfo()
    {
        // Uses the gangs drawn by the call before, which are both 0 on a new box; the pair drawn
        // below waits for the next call. In any other mode the levels stay as the scripts left
        // them.
        if (pirateMode == QXPirateMode.Pirate) QXMissionDefine.missionList.SetRandomLevel(QXWorldData.playerBase.level, _difficult, r0, r1);
        _enterInfo = new BattleEnterInfo { mode = QXGameMode.Pirate, id = 1, diffcult = _difficult };
        r0 = EngineRandom.Range(0, gangs);
        r1 = EngineRandom.Range(0, gangs);
        // One more draw makes a pair of equal gangs rarer but can still repeat the first, so the
        // icons have to cope with duplicates.
        if (r1 == r0) r1 = EngineRandom.Range(0, gangs);

        textTitle.text = QXUtils.GetGameModeText(QXGameMode.Pirate, 0, 0);
        Describe(QXMissionDefine.Get(QXGameMode.Pirate, 1, _difficult), "HelpPirate", recommendedLevel);
        foreach (var (i, icon) in commonUnitIcon.Index()) icon.InitFromPirate(1, i);
    }

    public void ToggleValueChanged(bool isOn)
    {
        // A change can come from the toggle that goes off as well as from the one that goes on.
        // Only the latter counts, and only if its difficulty differs from the present one, so
        // tapping the chosen toggle again does not draw a new battle.
        var chosen = Array.Find(chooseDifficult, toggle => toggle.isOn && DifficultyOf(toggle) != _difficult);
        if (!isOn || chosen == null || !shown || isEntering) return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        _difficult = DifficultyOf(chosen);
        _SetMissionInfo();
        _SetState();
    }

    protected override int CountFastFights(int most) => QXFastFight.GetFastFightCount_Pirate(most);
    protected override string? WhyNoBattle() => Mode(QXGameMode.Pirate) ?? Level(neededLevel) ?? Fuel(fuelCost) ?? RoomForParts();

    /// <summary>
    /// Needs five levels more than a single battle, and tokens besides the fuel.
    /// </summary>
    protected override string? WhyNoFastFight() => Mode(QXGameMode.Pirate) ?? Level(neededLevel + levelsToFastFight) ?? Fuel(fuelCost)
        ?? Item(PlayerItemName.FastFightToken, tokenCost) ?? RoomForParts();

    public void OnclickMoveLeft()
    {
        // Each button tests only its own end, so a row that has passed one end can still come
        // back. The test is made before the step: from -100 the row still moves to 20, and then
        // stops.
        if (chooseDifficultButtons.localPosition.x <= rowRightmost) MoveRow(rowStep);
    }

    public void OnclickMoveRight()
    {
        if (chooseDifficultButtons.localPosition.x >= rowLeftmost) MoveRow(-rowStep);
    }

    private void MoveRow(float way)
    {
        // Unscaled, so the row slides at the same pace whatever the game speed.
        Tweens.MoveLocalX(chooseDifficultButtons, chooseDifficultButtons.localPosition.x + way, rowTime).Unscaled();
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
    }
}

/// <summary>The kinds of generated battles.</summary>
public enum QXPirateMode { Pirate, Leave, Tower, MyTower, Merchant, MyMerchant }
