/*
 * Drives a box in which the player pays fuel for a battle, or fuel and tokens for fast fights.
 * Subclasses supply the costs, the reasons for a refusal and the number of fast fights that are
 * possible. While the box is shown, OnStep has _SetState run at intervals to recount the fights,
 * rewrite the prices and update the buttons. A battle is entered only after the fuel request has
 * succeeded; isEntering is set before that request is sent, and while it is set both the refresh
 * and a second click are held off.
 */
using KestUI;
using static Game.BattleChecks;
using static Game.QXWorldData;

namespace Game;

/// <summary>Base of the boxes that describe a battle, and let the player fight it for fuel or settle it by fast fights.</summary>
public abstract class BattleInfoBox : MapWindow
{
    protected const int mostFastFights = 10;

    private const float refreshInterval = 0.5f;
    private const float typingDelay = 0.25f;

    /// <summary>For so long after the box has opened, a press beside it doesn't close it.</summary>
    private const float exitDelay = 1;

    [Authored] public Text textTitle = null!, textRecommend = null!, textHelp = null!;
    [Authored] public QXMissionComptuerUnitIcon[] commonUnitIcon = [];
    [Authored] public RewardGridListPanel missionRewardList = null!;
    [Authored] public KestNetButton buttonBattle = null!, buttonFastBattle10 = null!;
    [Authored] public KestNetButton? buttonUseFuelBox;

    protected BattleEnterInfo _enterInfo = new();

    private readonly KestRepeatExecutor _reUpdate = new(unscaledTime: true, KestRepeatExecutor.CatchUpMode.Simple);
    private Action refresh = null!;
    /// <summary>
    /// The count from the last _SetState. It can be 0, although the button then still reads x1.
    /// </summary>
    private int _fastCount10 = 1;

    /// <summary>What the buttons' texts were last written for.</summary>
    private (int fights, bool lacksFuel, bool lacksTokens)? written;

    /// <summary>The battle button has been pressed.</summary>
    protected abstract bool isEntering { get; set; }

    /// <summary>What one battle or fast fight costs.</summary>
    protected abstract int fuelCost { get; }

    /// <summary>
    /// Applies to fast fights only; the battle button's price and request leave it out.
    /// </summary>
    protected abstract int tokenCost { get; }

    protected static SPageLabelButtonInfo[] labelButtons =>
        [.. ButtonTo("FleetInUse"), QXUIUtils.fleetUpgradeInfo, QXUIUtils.useFuelBoxButtonInfo, CloseButton(QXAudio.UIButtonLeave)];

    /// <summary>How many fast fights the player can have now, up to some number.</summary>
    protected abstract int CountFastFights(int most);

    /// <summary>Null when nothing speaks against it.</summary>
    protected abstract string? WhyNoBattle();

    protected abstract string? WhyNoFastFight();

    protected override void OnCreate()
    {
        // Kept in a field so that OnStep passes the same delegate each time instead of creating a
        // new one.
        refresh = _SetState;
        buttonBattle.AddListener(OnClickBattle, OnCheckBattle, QXUIUtils.ButtonClickError);
        buttonFastBattle10.AddListener(OnClickFast10, OnCheckFast, QXUIUtils.ButtonClickError);
        buttonUseFuelBox.Living()?.AddListener(OnClickUseFuelBox, OnCheckUseFuelBox, QXUIUtils.ButtonClickError);
    }

    public override void Show(float animTime)
    {
        base.Show(animTime);
        // Forces the next _SetState to write the texts, since the costs may differ even when the
        // count and the shortages are the same.
        written = null;
        if (sceneObject.Get<KestModalDialogBlockExit>() is not { } exit) return;
        exit.enabled = false;
        Tweens.Call(exitDelay, () => exit.enabled = true).Unscaled().Id(this);
    }

    public override void Hide(float animTime)
    {
        base.Hide(animTime);
        // When a battle is being entered, the pending tweens are completed early; otherwise they
        // run on until they end or OnDestroy kills them.
        if (isEntering) Tweens.Kill(this, complete: true);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Tweens.Kill(this);
    }

    protected override void OnStep()
    {
        base.OnStep();
        if (shown && !isEntering) _reUpdate.Update(refreshInterval, refresh);
    }

    /// <summary>Tells what awaits the player, and what he gains.</summary>
    protected void Describe(QXMissionList.Mission mission, string helpKey, int recommendedLevel)
    {
        // An event list such as "MEEnA,3;Other,1" gives only "MEEnA": entries are split at
        // semicolons, the name ends at the first comma, and names without the prefix are dropped.
        // What remains serves as keys for the mission texts.
        var hazards = mission.eventList.Split(';').Select(line => line.Split(',')[0].Trim())
            .Where(name => name.StartsWith("MEEn", StringComparison.Ordinal));
        var help = helpKey == "" ? "" : KestLocalization.GetScene("Mission", helpKey);
        string[] texts = [help, QXUtils.GetMissionBrief(_enterInfo.mode, _enterInfo.id), .. hazards.Select(key => KestLocalization.GetScene("Mission", key))];
        // Empty texts are left out so that they make no blank lines.
        textHelp.text = string.Join('\n', texts.Where(text => text != ""));
        textHelp.sceneObject.Get<TextKeyboardEffect>()!.Show(typingDelay);
        textRecommend.text = recommendedLevel > 0 ? KestLocalization.GetUI(levelLabel) + Numbers.Text(recommendedLevel) : "";

        var money = ConfigBattleQXDrop.GetQuestMoneyBase(_enterInfo.mode, _enterInfo.diffcult, _enterInfo.id);
        missionRewardList.Show([new RewardAccount(AccountType.Money, money), new RewardPlayerBaseExp(ConfigBattleQXDrop._.QuestPlayerBaseExp)]);
    }

    /// <summary>The key of the words before the level.</summary>
    protected virtual string levelLabel => "Recommend";

    protected virtual void _SetState()
    {
        _fastCount10 = CountFastFights(mostFastFights);
        // At least one fight is priced, so the button shows a cost even when none is possible. The
        // shortages are judged against the cost of a single fight, not of the total.
        WritePrices(Math.Max(_fastCount10, 1), playerInfo.fuel < fuelCost, items[PlayerItemName.FastFightToken] < tokenCost);
        buttonFastBattle10.UpdateState();
        buttonBattle.UpdateState();
    }

    private void WritePrices(int fights, bool lacksFuel, bool lacksTokens)
    {
        // After Show the stored value is null, which equals no tuple, so the first call writes.
        // Later, a change in fuel that alters neither the count nor a shortage writes nothing.
        if (written == (fights, lacksFuel, lacksTokens)) return;
        written = (fights, lacksFuel, lacksTokens);
        buttonBattle.textTips!.text = Price("Fuel", fuelCost, lacksFuel);
        // With 3 fights at 5 fuel and 1 token each, this gives 15 fuel and 3 tokens, under the
        // title x3.
        buttonFastBattle10.textTips!.text =
            $"{Price("Fuel", fights * fuelCost, lacksFuel)}  {Price(PlayerItemName.FastFightToken, fights * tokenCost, lacksTokens)}";
        buttonFastBattle10.textTitle!.text = $"{KestLocalization.GetUI("Button", "FastFight")} x{fights}";
    }

    public bool OnCheckBattle(KestButton button) => Passes(button, WhyNoBattle());
    public bool OnCheckFast(KestButton button) => Passes(button, WhyNoFastFight());
    public static bool OnCheckUseFuelBox(KestButton button) => Passes(button, FuelBox());

    public void OnClickBattle(KestButton button)
    {
        // If no request comes back, the method ends before isEntering is set, so the box stays
        // usable. Once it is set, a failed request clears it and the player can try again.
        if (isEntering || DataAPI.PlayerInfo_FuelCost(fuelCost) is not { } request) return;
        isEntering = true;
        FullScreenBlockController.HoldPlayer(request);
        request.AddRspSucc(_ => Enter()).AddRspFail(_ => isEntering = false);
    }

    protected virtual void Enter() => QXLobbyMain.EnterBattle(_enterInfo);

    public void OnClickFast10(KestButton button) => FightFast(_fastCount10);

    /// <summary>Does nothing when the player can no longer have so many.</summary>
    protected void FightFast(int fights)
    {
        // Counts anew because the stored number can be one refresh old: if it says 5 and only 4
        // are possible now, nothing happens. Exit comes last, so the box is asked to close only
        // after the count has held.
        if (fights < 1 || CountFastFights(fights) < fights || !Exit(ModalDialogExitCode.Redirect)) return;
        QXFastFightMainPanel.ShowSubWindow(_enterInfo, fights, fights * tokenCost, fights * fuelCost);
    }

    public void OnClickUseFuelBox(KestButton button)
    {
        // Updates prices and buttons at once instead of waiting for the next interval.
        if (QXUIUtils.UseFuelBoxes(button.sceneObject.uiRect)) _SetState();
    }
}
