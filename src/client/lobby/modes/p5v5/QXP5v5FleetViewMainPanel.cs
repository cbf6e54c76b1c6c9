/*
 * Runs the view of one fleet. Init looks the fleet up, publishes it, fills the panel, deals with
 * its last battle through ShowLastBattle and lets SetState choose the buttons; OnStep then follows
 * the settlement and has Refresh called at intervals. An attack goes from OnClickBattle through
 * AwaitBattle to EnterBattle or OnNoBattle. If its answer is lost, the static field unanswered
 * remembers whose it was, and ShowLastBattle asks the server for the record at a later Init.
 */
using KestNetwork;
using KestUI;

namespace Game;

/// <summary>Shows a fleet of five against five, keeps it published while it has ships, and tells how its last battle ended.</summary>
public sealed class QXP5v5FleetViewMainPanel : FleetModeView
{
    private const float blockTime = 0.15f;
    private const string battleScene = "QXBattleP5v5";
    private const string battleStart = "P5v5Fleet.BattlePlayStart";

    /// <summary>Whose attack got no answer, though the server may have begun the battle; the next login shows that.</summary>
    private static (string playerId, int fleetId) unanswered;

    [Authored] public QXP5v5FleetInfoPanel panelFleet = null!;
    [Authored] public Text textBattleCount = null!;
    [Authored] public SceneObject panelInPublishButtons = null!;
    [Authored] public SceneObject panelNoPublishButtons = null!;
    [Authored] public SceneObject goStateNoPublish = null!;
    [Authored] public KestNetButton buttonBattle = null!;
    [Authored] public KestNetButton buttonEdit = null!;
    [Authored] public KestNetButton buttonEdit2 = null!;

    /// <summary>Only for show: a fleet publishes itself.</summary>
    [Authored] public KestNetButton? buttonPublish;

    /// <summary>
    /// Set together with fleet in Init. For an unknown id fleet is null, while this still keeps the
    /// id.
    /// </summary>
    public int curFleetId;
    public DataP5v5Fleet? fleet;

    /// <summary>
    /// Kept in a field so that OnStep doesn't create a new delegate at each step.
    /// </summary>
    private Action refresh = null!;

    /// <summary>
    /// The field is static and outlives the panel, so the engine's reset has to empty it.
    /// </summary>
    static QXP5v5FleetViewMainPanel() => Engine.OnReset(() => unanswered = default);

    protected override string textType => "P5v5";

    private static bool isInSettle => DataP5v5FleetList.isInSettle;

    protected override void OnCreate()
    {
        base.OnCreate();
        refresh = Refresh;
        buttonBattle.AddListener(OnClickBattle, OnCheckBattle, QXUIUtils.ButtonClickError);
        buttonEdit.AddListener(OnClickEdit);
        buttonEdit2.AddListener(OnClickEdit);
        buttonPublish.Living()?.AddListener(OnClickPublish, OnCheckPublish, QXUIUtils.ButtonClickError);
    }

    public override void Init(int fleetId)
    {
        QXWorldData.p5v5Fleets.DTRL_LazyPushScore(useScoreCache: false);
        curFleetId = fleetId;
        fleet = QXWorldData.player.p5v5Fleets!.Get(fleetId);
        if (fleet is null)
        {
            // The rest of Init needs a fleet, so the view hides at once instead.
            Hide(0);
            return;
        }
        QXP5v5Page.instance!.unitShow.Init(fleetId);
        // Comes before SetState, which picks the buttons by isPublish.
        _UpdatePublish();
        panelFleet.Init(fleetId, QXWorldData.player);
        TellRank("Init", fleetId);
        ShowLastBattle(fleet);
        SetState(updatePublishState: true, animPlay: true);
    }

    protected override void OnStep()
    {
        if (fleet is null)
        {
            KestLog.Warning("QXP5v5FleetViewMainPanel.Update DEBUG, _fleet == null");
            return;
        }
        // The settlement sign doubles as the memory that a settlement was on. The first step after
        // it finds the sign still active and calls OnSettleEnd, whose SetState turns it off, so
        // this happens once per settlement.
        if (isInSettle) _SetState_InSettle();
        else if (goStateSettle.activeSelf) OnSettleEnd();
        reUpdate.Update(refreshInterval, refresh);
    }

    /// <summary>
    /// With updatePublishState false, a published fleet gets only its battle text, price and button
    /// states redrawn; the panels stay as they are. Pass true whenever isPublish may have changed.
    /// </summary>
    public void SetState(bool updatePublishState, bool animPlay)
    {
        // The pattern matches a null fleet as well as a locked one.
        if (fleet is not { isLocked: false })
        {
            ShowNoButtons(isSettling: false);
            return;
        }
        // During a settlement OnStep draws the page, and buttons shown here would be hidden again
        // at its next step.
        if (isInSettle) return;
        if (updatePublishState || !fleet.isPublish)
        {
            goStateNoPublish.SetActive(!fleet.isPublish);
            goStateSettle.SetActive(false);
        }
        if (updatePublishState)
        {
            panelInPublishButtons.SetActive(fleet.isPublish);
            panelNoPublishButtons.SetActive(!fleet.isPublish);
        }
        if (animPlay) SlideIn((fleet.isPublish ? panelInPublishButtons : panelNoPublishButtons).uiRect!);
        if (fleet.isPublish) ShowBattlesLeft(fleet);
        else ShowNotPublished();
    }

    public override void _SetState_InSettle() => ShowNoButtons(isSettling: true);

    public void _UpdatePublish()
    {
        // Both calls run each time, and isPublish may differ afterwards; Refresh compares it to
        // find out.
        if (isInSettle || fleet is null) return;
        fleet.DTRL_Unpublish();
        fleet.DTRL_Publish();
    }

    public bool OnCheckPublish(KestButton button) => !isInSettle;

    // These do nothing: a fleet publishes itself, and a player has only one.
    public void OnClickPublish(KestButton button) { }
    public void OnClickNextFleet() { }
    public void OnClickPrevFleet() { }

    public void OnClickEdit(KestButton button)
    {
        if (!isInSettle) QXP5v5Page.instance!.ShowFleetEditPanel(curFleetId, FleetModePage.switchTime);
    }

    protected override void OnSettleEnd()
    {
        // The settlement takes the attacks that are left, and the button would ask a price until the new ones are there.
        fleet?.DTRL_Refresh();
        // Follows the refresh of the fleet, so that the text and price are drawn from the new
        // count.
        SetState(updatePublishState: true, animPlay: true);
    }

    private void Refresh()
    {
        if (!GameClient.isLoginOK) return;
        // Read before _UpdatePublish, which can change it. Refresh is only handed out by OnStep,
        // after its check for a null fleet.
        var wasPublished = fleet!.isPublish;
        _UpdatePublish();
        // Nobody is to pay for an extra battle when the day's free ones are due.
        fleet.DTRL_Refresh();
        var hasChanged = fleet.isPublish != wasPublished;
        // While a battle is still pending the buttons are left alone. Otherwise they slide in only
        // on a change: published before and after gives false, and just the text and price are
        // renewed.
        if (fleet.battlePlayState == BattlePlayState.None) SetState(updatePublishState: hasChanged, animPlay: hasChanged);
    }

    /// <summary>
    /// Called by Init before the buttons are set. It either picks up an attack whose answer was
    /// lost, shows a result that is still unclosed, or fetches the result of a battle that has left
    /// its mark in battlePlayState.
    /// </summary>
    private void ShowLastBattle(DataP5v5Fleet fleet)
    {
        // Player and fleet must both match: if fleet 1 of one player is remembered and another
        // player signs in, his fleet 1 doesn't qualify.
        if (fleet.battlePlayState == BattlePlayState.Started && unanswered == (DataUser.instance!.id, fleet.id))
        {
            AwaitBattle(fleet, DataAPI.P5v5Record_GetLastOne(fleet.id));
            return;
        }
        // From here on the remembered attack doesn't apply to what is shown, so it must not match
        // later.
        unanswered = default;
        if (fleet.battlePlayState == BattlePlayState.None)
        {
            if (QXMsgBoxP5v5Result.HasCache(fleet.id)) QXMsgBoxP5v5Result.ShowWindow(fleet.id, fromCache: true);
            return;
        }
        // Every state but a win gets the short block of input before the box opens.
        if (fleet.battlePlayState != BattlePlayState.Won) FullScreenBlockController.instance!.inputBlock.Show(blockTime);
        QXMsgBoxP5v5Result.ShowWindow(fleet.id, fromCache: false);
        // Comes last, since the choices above read this state. A result that stays unclosed can
        // then be found through HasCache.
        fleet.DTRL_BattlePlayReset();
    }

    /// <summary>
    /// Serves both the settlement and a fleet that is null or locked; only the first lights the
    /// sign that OnStep looks at.
    /// </summary>
    private void ShowNoButtons(bool isSettling)
    {
        goStateSettle.SetActive(isSettling);
        goStateNoPublish.SetActive(false);
        panelInPublishButtons.SetActive(false);
        panelNoPublishButtons.SetActive(false);
        textBattleCount.text = "";
    }

    private void ShowNotPublished()
    {
        textBattleCount.text = KestLocalization.GetUI(textType, "StateNoPublish");
        buttonPublish.Living()?.UpdateState();
        buttonEdit.UpdateState();
    }

    private void ShowBattlesLeft(DataP5v5Fleet fleet)
    {
        textBattleCount.text = BattlesLeftText(fleet);
        // No price for an extra battle gives null, which leaves the tip empty.
        var price = fleet.extraBattleCountCost?.StateText(
            inlineIcon: true, KestAmount.Format.Abbreviated, errorCheck: false, costAndBalanceFormat: false);
        buttonBattle.textTips!.text = price ?? "";
        buttonBattle.UpdateState();
        // The published state has buttonEdit2 and the unpublished one buttonEdit; both open the
        // same editor.
        buttonEdit2.UpdateState();
    }

    private string BattlesLeftText(DataP5v5Fleet fleet)
    {
        // With 3 battles left the text is formatted with 3. With 0, canExtraBattle chooses between
        // the offer of an extra battle and the notice that those are used up.
        if (fleet.battleCount > 0) return KestLocalization.FormatUIType(textType, "FleetBattleCountTextFormat", fleet.battleCount);
        return KestLocalization.GetUI(textType, fleet.canExtraBattle ? "FleetUseExtraBattleCount" : "FleetExtraBattleCountUseOut");
    }

    public bool OnCheckBattle(KestButton button) => BattleChecks.Passes(button, WhyNoBattle());

    public void OnClickBattle(KestButton button)
    {
        if (isInSettle || fleet is not { } attacker) return;
        // Null means that no attack was started, so there is nothing to wait for.
        if (attacker.DTRL_BattlePlayStart() is not { } request) return;
        AwaitBattle(attacker, request);
        buttonBattle.ClickRspMode_Request(request);
    }

    /// <summary>
    /// Used for a new attack and for the query after a lost answer. Both replies reach the same
    /// handlers, and EnterBattle tells them apart by the field "p5v5Record".
    /// </summary>
    private void AwaitBattle(DataP5v5Fleet attacker, KestRequest request)
    {
        FullScreenBlockController.HoldPlayer(request);
        request.AddRspSucc(answer => EnterBattle(attacker, answer)).AddRspFail(answer => OnNoBattle(attacker, answer));
    }

    /// <summary>Null when the fleet may attack; empty when it may not, and the page shows why.</summary>
    private string? WhyNoBattle()
    {
        // The order matters, as the first reason found is the one returned. Free battles end the
        // search with null before any price is read; with none left, a missing price means no
        // extra battle, and otherwise the balance decides.
        if (fleet is null) return "";
        if (BattleChecks.Mode(QXGameMode.P5v5) is { } closed) return closed;
        if (isInSettle) return "";
        if (fleet.GetCurTotalTonnage(QXWorldData.player) > fleet.tonnageLimit) return BattleChecks.Message("TonnageLimit");
        if (!fleet.isPublish || fleet.isEmpty) return "";
        if (fleet.battleCount > 0) return null;
        if (fleet.extraBattleCountCost is not { } price) return BattleChecks.Message("P5v5ExtraBattleCountUseOut");
        return price.CheckBalanceOrPick(out var lack) ? null : lack;
    }

    private static void EnterBattle(DataP5v5Fleet attacker, IKestRequest answer)
    {
        // An answer has come, so no attack is open any more, even if its data turns out to be
        // unusable.
        unanswered = default;
        // Where the answer to the attack was lost, the server's record of the battle takes its place.
        var record = answer.dataRsp?["p5v5Record"];
        // The opponent's fleet is in the record after a query, and in "oppFleet" after a new
        // attack.
        if ((record?["fleetDataOpp"] ?? answer.dataRsp?["oppFleet"]) is not { } opponent)
        {
            GameClient.SetRspDataParseError($"{battleStart}.oppFleet", answer, "no oppFleet field");
            return;
        }
        if (PlayerData.Opponent(player => player.LoadP5v5FleetPVP(opponent)) is not { } enemy) return;
        if (enemy.p5v5Fleets!.Get() is not { } defender)
        {
            GameClient.SetRspDataParseError($"{battleStart}.oppFleet", answer, "no fleet in oppFleet");
            return;
        }
        // The battle's static fields are filled only after the checks above and before the scene
        // loads.
        QXGlobalBattleP5v5.player0FleetId = attacker.id;
        QXGlobalBattleP5v5.enemyPlayer = enemy;
        QXGlobalBattleP5v5.player1FleetId = defender.id;
        QXGlobalBattleP5v5.player1UserId = KestJSONObjectReader.ReadStr(opponent, "id");
        // A new attack gives the id at the top level, a queried record inside itself, hence the
        // two paths.
        QXGlobalBattleP5v5.pvpRecordId = KestJSONObjectReader.ReadStr(answer.dataRsp, record is null ? "p5v5RecordId" : "p5v5Record.id");
        ScreenLoading.LoadBattle(battleScene);
    }

    private void OnNoBattle(DataP5v5Fleet attacker, IKestRequest answer)
    {
        // It was never sent: a new login has emptied the queue.
        if (answer.rspCode == RspCode.GiveUp) return;
        // Only these two codes leave open whether the server began the battle. The player's id is
        // kept too, since someone else may sign in next.
        if (answer.rspCode is RspCode.NoConnection or RspCode.RspTimeout) unanswered = (DataUser.instance!.id, attacker.id);
        // Other codes roll nothing back. After a lost answer this matters, because ShowLastBattle
        // asks for the record only while the state is still Started.
        if (answer.rspCode != RspCode.GameError_PVPNoPlayerMatched)
        {
            GameClient.SetServerRspError(answer.rspCode, battleStart);
            return;
        }
        QXUIUtils.ShowText(RspCodeBasic.GetMsg(answer.rspCode), buttonBattle.sceneObject.uiRect);
        // Without an opponent there was no battle, so both the start and the battle it used up are
        // taken back.
        attacker.ASRollback_BattlePlayStart();
        attacker.ASRollback_BattleUse();
    }
}
