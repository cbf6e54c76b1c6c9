/*
 * Opens the tree as a sub-window and redraws it when the total points, the points left or the
 * means to pay for a reset differ from what was last drawn. Init registers ApplyAndHide, which
 * pushes the tech data and recalculates the player's values before the window hides. A reset goes
 * from OnClickReset through a question to ResetTree, which calls DataAPI first and then folds the
 * area away and back.
 */
using KestNetwork;
using KestUI;

namespace Game;

/// <summary>The research tree. Points are spent on the device, and the server hears of them when the tree is closed.</summary>
public class QXTalentTechPanel : ModalDialogMoveShow2
{
    private const float foldTime = 0.25f;

    private static readonly SubWindow<QXTalentTechPanel> subWindow = new("TalentTech", "MessageBoxTalentTechTree", "$Nothing");

    [Authored] public Text textTechPoint = null!, textTechPointLeft = null!, textResetCost = null!;
    [Authored] public KestNetButton buttonReset = null!;

    /// <summary>The children are the nodes of the tree.</summary>
    [Authored] public SceneObject techNode = null!;

    /// <summary>The area of the tree, which folds away for a reset.</summary>
    [Authored] public CanvasGroup mainMask = null!;

    /// <summary>What it was last drawn for; no level changes without the points that are left.</summary>
    private (int total, int left, bool canPay)? written;

    private static AmountChange resetCost => ConfigPrice._.TalentTechResetCost;

    public static QXTalentTechPanel ShowSubWindow() => subWindow.Open(null).Init();

    public static void ShowSubWindowSwitchMask(Action<QXTalentTechPanel>? onShow, Action? onClose) => subWindow.OpenMasked(null, panel =>
    {
        panel.Init();
        onShow?.Invoke(panel);
    }, onClose);

    protected override void OnCreate() => buttonReset.AddListener(OnClickReset, OnCheckReset, QXUIUtils.ButtonClickError);

    public QXTalentTechPanel Init()
    {
        // Forces a draw: a window opened again with the same three values would otherwise keep its
        // old texts and nodes.
        written = null;
        _Set();
        OnHide(ApplyAndHide);
        return this;
    }

    private void ApplyAndHide(KestModalDialog dialog, float animTime)
    {
        QXPopupTechInfoWindow.HideTech();
        QXWorldData.talentTech.LazyPush();
        QXWorldData.player.CalcGlobal();
        QXWorldData.player.CalcSourceList();
        Hide(animTime);
    }

    protected override void OnStep()
    {
        base.OnStep();
        _Set();
    }

    private void _Set()
    {
        var (total, left) = (QXWorldData.playerBase.totalTalentTechPoint, QXWorldData.talentTech.techPointLeft);
        var now = (total, left, resetCost.CheckBalance());
        if (written == now) return;
        written = now;
        foreach (var node in techNode.GetAllInChildren<QXTalentTechItemButton>()) node.Show();
        textResetCost.text = resetCost.ToString(KestAmount.Format.Abbreviated);
        textTechPoint.text = Numbers.Text(total);
        textTechPointLeft.text = Numbers.Text(left);
        buttonReset.UpdateState();
    }

    /// <summary>
    /// The price is tested first, so its message wins if both conditions fail. With 12 points in
    /// total, 12 left is refused because nothing has been spent, while 9 left passes.
    /// </summary>
    public bool OnCheckReset(KestButton button)
    {
        if (!resetCost.CheckBalance(out button.errorMsg)) return false;
        if (QXWorldData.playerBase.totalTalentTechPoint != QXWorldData.talentTech.techPointLeft) return true;
        button.errorMsg = KestLocalization.GetUI("TechResetError");
        return false;
    }

    public void OnClickReset(KestButton button)
    {
        if (!OnCheckReset(button)) return;
        QXPopupTechInfoWindow.HideTech();
        KestModalDialogManager.ShowWindow_MessageBoxYesNo()?.ShowMsg("TalentTechResetMsg").ShowYes("TalentTechReset").ShowNo("Cancel")
            .SetExitCallback(ModalDialogExitCode.Yes, _ => ResetTree());
    }

    private void ResetTree()
    {
        DataAPI.TalentTech_Reset(resetCost);
        var area = mainMask.sceneObject.uiRect!;
        // A fold still under way is completed first, so that the height below isn't measured
        // halfway. The pointer is blocked only afterwards, or the end of the old fold could
        // unblock it during the new one.
        Tweens.Kill(mainMask, complete: true);
        mainMask.blocksPointer = false;
        var height = area.height;
        Tweens.Value(0, 1, foldTime, Fold).Loops(2, Loop.ThereAndBack).Unscaled().Id(mainMask).OnDone(() => mainMask.blocksPointer = true);

        // The share runs from 0 to 1 and back, 0.25 seconds each way. At 0.5 the lower edge is
        // raised by half the height and alpha is 0.5. The fold ends with offsetMin.y at 0, so the
        // area has to rest at that value.
        void Fold(float share)
        {
            area.offsetMin = new Vector2(area.offsetMin.x, height * share);
            mainMask.alpha = 1 - share;
        }
    }
}
