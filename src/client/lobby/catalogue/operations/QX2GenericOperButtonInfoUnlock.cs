/*
 * Unlocks the panel's entry. OnCheck wants an entry outside the fleet that is ready for unlock;
 * OnClick checks this again, requires a ready request manager and sends the request, then
 * refreshes the entry and passes its type to the fleet UI.
 */
using KestUI;

namespace Game;

/// <summary>Unlocks a unit, turret or base skill with its blueprints.</summary>
public class QX2GenericOperButtonInfoUnlock : OperButtonInfo
{
    public QX2GenericOperButtonInfoUnlock(Action<KestButton>? onClickPost)
    {
        name = "Unlock";
        onClick = OnClick + onClickPost;
        onCheck = OnCheck;
        audioClick = QXAudio.UIUnlock;
    }

    /// <summary>
    /// An entry already in the fleet fails without a message; only missing blueprints give one.
    /// </summary>
    public bool OnCheck(KestButton button) =>
        QX2GenericOperButton.SourceOf(button) is { isInFleet: false } source
            && (source.isReadyForUnlock || Refuse(button, "NoEnoughBlueprint"));

    public void OnClick(KestButton button)
    {
        if (!OnCheck(button) || !GameClient.ANRequestManager.isReady) return;
        var source = QX2GenericOperButton.SourceOf(button);
        if (DataAPI.GenericUnits_Unlock(source.name, source.research!.unlockCount) is null) return;
        ((KestNetButton)button).ClickRspMode_Time(requestPause);
        source.Refresh();
        QX2FleetUIEvent.ChangeItemType(source.type);
    }
}
