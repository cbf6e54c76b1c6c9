/*
 * Shows one finding of the analysis: the suggested part with its score and, if the slot is filled,
 * the part that it would replace. Init has to come before a click, which works with the finding
 * and the batch handed over there. A click either tells why the part no longer fits or installs it
 * through the batch; in both cases the row is destroyed and the owner is called back.
 */
using KestNetwork;
using KestUI;

namespace Game;

/// <summary>One suggested part beside the one that it would replace; it leaves the list when the player accepts it.</summary>
public class QXFleetSuggestPartChangeItemPanel : Component
{
    private const float infoOffset = 1.1f;

    [Authored] public PartGridButton partGrid = null!, partGridOld = null!;
    [Authored] public SceneObject panelPartGridOld = null!;

    /// <summary>The panel's looks for an empty slot and for a replacement.</summary>
    [Authored] public SceneObject panelNewPart = null!, panelChangePart = null!;
    [Authored] public Text textGenericScoreChangeOld = null!, textGenericScoreChangeNew = null!, textGenericScoreNew = null!;
    [Authored] public KestNetButton buttonChange = null!;

    private Action? onClickRefresh;
    private CoreCustomUnitPartAnalyticSlotInfo slotPartInfo = null!;
    private CoreFleetSuggestPartChange fleetSuggestPartChange = null!;
    /// <summary>
    /// When false, an accepted part stays in the batch until the batch's owner commits it.
    /// </summary>
    private bool commitAtOnce;

    protected override void OnCreate() => buttonChange.AddListenerRspMode(OnClickChange);

    public void Init(
        CoreFleetSuggestPartChange fleetSuggestPartChange, CoreCustomUnitPartAnalyticSlotInfo slotPartInfo, bool commitAtOnce,
        Action? onClickRefresh)
    {
        this.fleetSuggestPartChange = fleetSuggestPartChange;
        this.slotPartInfo = slotPartInfo;
        this.commitAtOnce = commitAtOnce;
        this.onClickRefresh = onClickRefresh;
        // The old part is read from the slot now, so it can differ from the one that the analysis
        // compared.
        if (slotPartInfo.suggest is { } suggested) Show(slotPartInfo.curPart, suggested);
        else sceneObject.SetActive(false);
    }

    private void Show(DataPart? old, DataPart suggested)
    {
        panelNewPart.SetActive(old is null);
        panelChangePart.SetActive(old is not null);
        panelPartGridOld.SetActive(old is not null);
        // Both looks get the new score, since either may be the one on view.
        textGenericScoreNew.text = textGenericScoreChangeNew.text = Numbers.Text(suggested.genericScore);
        Fill(partGrid, suggested);
        if (old is null) return;
        textGenericScoreChangeOld.text = Numbers.Text(old.genericScore);
        Fill(partGridOld, old);
    }

    private void Fill(PartGridButton cell, DataPart part) =>
        cell.Show(part, PartGridButtonClickMode.CallbackFunc, null, OnClickPartGrid, null, showUserFlagIcon: false);

    public void OnClickPartGrid(PartGridButton button) => PartInfoPopupWindow.Show(button.partData, button.sceneObject.uiRect!, infoOffset)
        .Show(button.partData, null, null, PartInfoShowFlag.None, "");

    public void OnClickChange(KestButton button)
    {
        var rect = button.sceneObject.uiRect;
        // Asked again at the click, because parts accepted from other rows may have used up the
        // unit's power since the analysis.
        if (slotPartInfo.obstacle is { } reason) QXUIUtils.Refuse(KestLocalization.GetScene("Msg", reason), rect);
        else Install(rect);
        // The row goes before the callback: the list counts its remaining rows there, and would
        // not find itself empty with this one still in it.
        Destroy(sceneObject);
        onClickRefresh?.Invoke();
    }

    private void Install(UIRect? button)
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIPartInstall);
        fleetSuggestPartChange.Add(slotPartInfo, upgrade: true);
        // The commit also recalculates the unit, so the power read below counts the new part;
        // without a commit it is still the earlier figure.
        if (commitAtOnce) fleetSuggestPartChange.Commit();
        // The part that has made way may have supplied power.
        if (slotPartInfo.unit.leftPower < 0) QXUIUtils.ShowText(KestLocalization.GetScene("Msg", "PowerSupplyOverLoad"), button);
    }
}
