/*
 * Checks whether a part may be dismantled, then picks the question that suits its worth. Run turns
 * away closed workshops, installed parts, ships that must stay and locked parts, in that order.
 * Plain cases end in the inherited Resolve, while a part with stars gets a box with its own paying
 * button, whose handlers read the offer from the fields. One object serves one part after another,
 * so those fields belong to the latest click.
 */
using KestUI;

namespace Game;

/// <summary>Dismantles a part into materials. A hull takes its ship with it; stars come back for bills.</summary>
public class PartInfoOperButtonInfoResolve(Action<KestButton>? onClickPost) : PartDisposal("Resolve")
{
    private const string confirm = "PartResolveConfirm";

    // The last offer to take the stars back.
    private int billCost;
    /// <summary>
    /// Null makes the confirmation announce a mail instead of showing the reward.
    /// </summary>
    private RewardPlayerItem? reward;
    private KestModalDialog? md;
    /// <summary>
    /// Set at the start of Run, because the paying button's handler is given no part.
    /// </summary>
    private DataPart? partData;

    protected override void Run(PartInfoOperButton button, Part part)
    {
        var data = partData = part.dataPart!;
        var isHull = data.type == PartType.MainFrame;
        if (!IsWorkshopOpen(button)) return;
        // A hull is judged by whether its ship can go; being installed would otherwise rule it out
        // like any other part.
        if (isHull ? !CanSpareShip(button, data.installOn) : IsBuiltIn(part)) return;
        if (!IsUnlocked(button, data)) return;
        // The order matters: a hull with stars gets the plain question, and stars come before
        // quality. A part of level 5 without stars that isn't fine is asked about as "LevelUp"; at
        // level 1 the player's setting decides.
        if (isHull) AskPlain(button, data, "MF");
        else if (data.star > 0) OfferStars(data);
        else if (IsPrecious(data)) AskPlain(button, data, IsFine(data) ? "HQ" : "LevelUp");
        else if (QXProgressSetting.instance.partResolveConfirmNormalDisable) Resolve(button, data, onClickPost);
        else AskWithChoice(button, data);
    }

    private static bool CanSpareShip(KestButton button, int shipId)
    {
        var reason = WhyShipStays(shipId);
        if (reason is not null) RefuseAt(button, reason);
        return reason is null;
    }

    private static string? WhyShipStays(int shipId)
    {
        // The player's last ship stays, whatever the Lua side would say about its use.
        if (QXWorldData.customUnits.count <= 1) return "CustomUnitResolveForbbid1";
        return KestLuaClient.Invoke<int, bool>("QXWorldData2.IsCustomUnitInUse", shipId) ? "CustomUnitResolveForbbid2" : null;
    }

    private static string Question(DataPart part, string kind) =>
        KestLocalization.FormatUI($"PartResolveConfirmMsg_{kind}", QXUtils.GetRewardText(part.GetResolveReward(), ","));

    private void AskPlain(KestButton button, DataPart part, string kind) =>
        Ask(Question(part, kind), confirm, () => Resolve(button, part, onClickPost));

    /// <summary>Asks, and lets the player say that he needn't be asked about such parts again.</summary>
    private void AskWithChoice(KestButton button, DataPart part)
    {
        var box = Ask(Question(part, "Normal"), confirm, () => Resolve(button, part, onClickPost), "MessageBoxPartResolveConfirmNormal");
        var neverAgain = box.sceneObject.GetInChildren<Toggle>()!;
        var preference = new KestPerfBool("PartResolve_toggleDisable");
        preference.Load(false);
        neverAgain.isOn = preference.value;
        box.SetExitCallback(ModalDialogExitCode.Yes, _ =>
        {
            // Stored on a yes alone; backing out leaves the setting as it was. Once it is on, Run
            // dismantles such parts without asking.
            QXProgressSetting.instance.partResolveConfirmNormalDisable = neverAgain.isOn;
            QXProgressSetting.Save();
        });
    }

    private void OfferStars(DataPart part)
    {
        // Both calls fill the same two fields, the price in bills and what is given back, which
        // the question and the button then use.
        var isRolled = PartQuality.IsRandomQuality(part.quality);
        if (isRolled) part.GetResolveStarUp_RandomQuality(out billCost, out reward);
        else part.GetResolveStarUp_SpecialQuality(out billCost, out reward);
        var gain = reward is null ? "" : QXUtils.TextColor(reward.desc, reward.qualityColor);
        var key = isRolled ? "PartResolveConfirmMsg_StarUp_RandomQuality" : "PartResolveConfirmMsg_StarUp_SpecialQuality";
        var question = KestLocalization.FormatUI(key, billCost, gain);
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        // Doesn't go through Ask, so the click sound is played here, and the part's pop-up stays
        // open behind the question for a rolled quality.
        if (!isRolled) PartInfoPopupWindow.Hide();
        md = Confirmation("MessageBoxPartResolveConfirmStarUp", question, confirm);
        SetUpConfirm(md.sceneObject.GetInChildren<KestNetButton>()!);
        // What a special part gives back comes by mail.
        if (!isRolled) reward = null;
    }

    private void SetUpConfirm(KestNetButton button)
    {
        // The price is marked as an error when the bills fall short, by the same comparison that
        // OnCheckResolveConfirm makes: at a price of 30, a balance of 30 is enough and 29 isn't.
        var price = new KestAmount(billCost).Prefix(ConfigInlineIcon.Get("Bill")).ErrorCheck(QXWorldData.account.bill < billCost);
        button.textTips!.text = price.ToString();
        button.clickAudio = QXAudio.UIGetItem;
        button.AddListener(OnClickResolveConfirm, OnCheckResolveConfirm, QXUIUtils.ButtonClickError);
        button.UpdateState();
    }

    public bool OnCheckResolveConfirm(KestButton button) => QXWorldData.account.bill >= billCost || Refuse(button, "NoEnoughBill");

    public void OnClickResolveConfirm(KestButton button)
    {
        // No answer counts as a failure, just like an answer with an error. The box closes and the
        // callback runs either way; success decides about the message alone.
        var isDone = partData!.DTRL_ResolveStarUp() is { isError: false };
        md!.Exit(ModalDialogExitCode.Yes);
        if (isDone && reward is not null) QXUIUtils.ShowRewardPopupText(reward);
        else if (isDone) QXUIUtils.ShowText(KestLocalization.GetUI("PartResolveMailTips"), above: null);
        onClickPost?.Invoke(button);
    }
}
