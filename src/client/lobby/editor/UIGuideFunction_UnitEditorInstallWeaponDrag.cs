namespace Game;

/// <summary>Leads a drag to the first slot for a heavy weapon; only the drop there ends the step.</summary>
public sealed class UIGuideFunction_UnitEditorInstallWeaponDrag : KestUIGuideFunction
{
    public override bool LeaveCondition() => false;

    public override void OnFocusCheck(KestUIGuideFocus[] focus)
    {
        Aim(focus[1], () => QXUnitEditorPage.instance!.panelUnitView.GetAllInChildren<QXUnitEditorUnitSlot>()
            .FirstOrDefault(frame => frame.slot.Living()?.slotEnable == PartSub.WeaponHeavy).Living()?.sceneObject);
        if (focus[1].isValid) focus[0].UpdatePosition();
        else focus[0].Invalid();
    }
}
