/*
 * Shows the costs and gains of a part's next star and runs the forging. Init fills the box and
 * UpdateState follows each change in the picked materials. A click applies the star at once, then
 * blocks input and plays effects for a fixed time, after which EndForging tells the opener and
 * calls Init again for the following star. Closing the box early stops the timers and lifts the
 * block.
 */
using KestUI;

namespace Game;

/// <summary>Shows what the next star of a part costs and brings, and forges it.</summary>
public class MessageBoxPartStarUp : KestModalDialog
{
    private const string dialog = nameof(MessageBoxPartStarUp);
    /// <summary>
    /// Both count from the click: the sound comes at 1.05 seconds and the end at 1.5, so the sound
    /// falls within the effects.
    /// </summary>
    private const float soundTime = 1.05f, forgeTime = 1.5f;

    [Authored] public SceneObject panelNormal = null!, panelCreating = null!, buttonCancel = null!;
    [Authored] public Text textStarUpAddAttributeInfo = null!, textAccountAmount = null!;
    [Authored] public ConsumeGridListPanel consumeGridListPanel = null!;
    [Authored] public KestNetButton buttonStarUp = null!;
    [Authored] public PartGridButton srcPartButton = null!;
    [Authored] public ParticleSystem particleGather = null!, particleGold = null!;

    private readonly ConsumeLock consumePickLock = new();
    private Part part = null!;
    private DataPart partData = null!;
    private ConsumeList consumeList = [];
    private Action? onStarUp;
    private bool isForging;

    public static MessageBoxPartStarUp ShowWindow(Part part, Action? onStarUp)
    {
        // An open box is closed first, which ends any forging that still runs in it before it gets
        // another part.
        if (KestModalDialogManager.IsWindowInShown(dialog)) HideWindow();
        return ((MessageBoxPartStarUp)KestModalDialogManager.ShowWindow(dialog)!).Init(part, onStarUp);
    }

    public static void HideWindow() => KestModalDialogManager.ExitWindow(dialog, ModalDialogExitCode.No);

    protected override void OnCreate() => buttonStarUp.AddListener(OnClickStarUp, OnCheckStarUp, QXUIUtils.ButtonClickError);

    public MessageBoxPartStarUp Init(Part part, Action? onStarUp)
    {
        this.part = part;
        partData = part.dataPart!;
        this.onStarUp = onStarUp;
        ShowStage(forges: false);
        // The callback is empty because the cell only displays the part.
        srcPartButton.Show(partData, PartGridButtonClickMode.CallbackFunc, null, _ => { }, null, showUserFlagIcon: false);
        consumeList = PartStars.Costs(partData, consumePickLock);
        // Each pick runs UpdateState, as it can change whether the button may be used.
        consumeGridListPanel.Show(consumeList.Cull(RewardClazz.Account), _ => UpdateState());
        textStarUpAddAttributeInfo.text = PartStars.GainText(part);
        UpdateState();
        return this;
    }

    private void UpdateState()
    {
        buttonStarUp.UpdateState();
        consumeGridListPanel.Refresh(stateOnly: false);
        textAccountAmount.text = consumeList.ToAmountList(RewardClazz.Account).ToString();
    }

    /// <summary>
    /// The costs are checked only if the part is ready, so the message of the first failed check is
    /// the one that stays.
    /// </summary>
    private bool OnCheckStarUp(KestButton button) =>
        PartStars.IsReady(partData, out button.errorMsg) && consumeList.CheckBalanceOrPicked(out button.errorMsg);

    private void OnClickStarUp(KestButton button)
    {
        // Blocks input before anything is spent, so a second tap can't forge again while the
        // effects play.
        SetForging(true);
        partData.DTRL_StarUp(consumeList);
        // Reads the star after the call above has worked on the data; the recalculation then needs
        // the new star on the part.
        part.SetStar(partData.star);
        PartOperation.Recalc(part);
        // Unscaled, so a paused game doesn't hold the box in its forging state; the id lets
        // OnDisable cancel both calls.
        Tweens.Call(soundTime, () => QXAudioPlayer.PlayOneShot(QXAudio.UIDriverInstall)).Unscaled().Id(this);
        Tweens.Call(forgeTime, EndForging).Unscaled().Id(this);
    }

    private void EndForging()
    {
        // Input is released before the callback, so whatever the opener does there doesn't meet a
        // blocked screen.
        SetForging(false);
        onStarUp?.Invoke();
        // The opener may have let go of the part.
        if (part != null) Init(part, onStarUp);
        else HideWindow();
    }

    private void SetForging(bool forges)
    {
        // Remembered so that OnDisable knows whether there is a block to lift.
        isForging = forges;
        ShowStage(forges);
        foreach (var effect in new[] { particleGather, particleGold })
            if (forges) effect.Play();
            else effect.Stop(clear: true);
        FullScreenBlockController.BlockInput(this, forges);
    }

    private void ShowStage(bool forges)
    {
        panelCreating.SetActive(forges);
        // Cancel is hidden too, so while forging the box offers neither of its buttons.
        foreach (var choice in new[] { panelNormal, buttonCancel, buttonStarUp.sceneObject }) choice.SetActive(!forges);
    }

    // A box that is closed in the middle of it must not leave the screen blocked.
    protected override void OnDisable()
    {
        // Killed first, so EndForging can't run on a closed box; the star is already applied by
        // then, but onStarUp isn't called.
        Tweens.Kill(this);
        if (isForging) SetForging(false);
    }
}
