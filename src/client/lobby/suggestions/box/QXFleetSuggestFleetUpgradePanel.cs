/*
 * Keeps what the last check of the fleet found in static fields and shows it either as a price
 * with a button or as a text alone. Init and IsEmpty only read those fields, so CheckIsNeedShow
 * has to run first; Refresh calls the two in that order. A click makes a fresh plan, commits it
 * and refreshes the panel.
 */
using KestNetwork;
using KestUI;

namespace Game;

/// <summary>The part of the suggestion box that raises the whole fleet with one click.</summary>
public class QXFleetSuggestFleetUpgradePanel : Component
{
    private static CoreFleetSuggestUpgrade fleetSuggestUpgrade = new();

    // What the last check found.
    private static string upgradeCheckMsg = "";
    private static bool canUpgrade, limitByLevel;

    [Authored] public KestNetButton buttonUpgrade = null!;
    [Authored] public Text textDesc = null!;

    static QXFleetSuggestFleetUpgradePanel() => Engine.OnReset(() => fleetSuggestUpgrade = new());

    public static bool CheckIsNeedShow() => canUpgrade = fleetSuggestUpgrade.CanUpgrade(out upgradeCheckMsg, out limitByLevel);

    protected override void OnCreate() => buttonUpgrade.AddListener(OnClickUpgrade, OnCheckUpgrade, OnClickError);

    public void Init()
    {
        textDesc.text = IsEmpty() ? KestLocalization.GetUI("FleetSuggest", "AutoUpgradeDesc_No") : Offer();
        buttonUpgrade.sceneObject.SetActive(!IsEmpty());
        buttonUpgrade.UpdateState();
    }

    public void Refresh()
    {
        CheckIsNeedShow();
        Init();
    }

    public bool IsEmpty() => !canUpgrade || limitByLevel;

    /// <summary>
    /// Leaves the reason in the button, where OnClickError picks it up to show it.
    /// </summary>
    public bool OnCheckUpgrade(KestButton button)
    {
        if (!canUpgrade) button.errorMsg = upgradeCheckMsg;
        return canUpgrade;
    }

    public void OnClickError(KestButton button) => QXUIUtils.Refuse(button.errorMsg, button.sceneObject.uiRect);

    public void OnClickUpgrade(KestButton button)
    {
        // Plans anew, so that the purchase rests on the money and levels of this moment and not on
        // those from when the price was shown.
        var rises = fleetSuggestUpgrade.Do(out _, out var result, out _);
        QXUIUtils.ShowText(result, button.sceneObject.uiRect, QXUIUtils.wellAbove);
        QXAudioPlayer.PlayOneShot(rises ? QXAudio.UILevelUp : QXAudio.UIError);
        if (!rises) return;
        var request = fleetSuggestUpgrade.Commit();
        Refresh();
        FullScreenBlockController.HoldPlayer(request);
    }

    /// <summary>Names the price of what a click would buy now.</summary>
    private static string Offer()
    {
        // The check makes no plan, so without this call the price below would be that of an
        // earlier plan or of an emptied one.
        fleetSuggestUpgrade.Do(out _, out _, out _);
        return KestLocalization.FormatUIType("FleetSuggest", "AutoUpgradeDesc_Yes", fleetSuggestUpgrade.dtrlFleetSuggetUpgrade.moneyCost);
    }
}
