namespace Game;

/// <summary>Points at the card of the first flagship.</summary>
public sealed class UIGuideFunction_FleetSkillUnitClick : FleetGuideStep
{
    public override void OnFocusCheck(KestUIGuideFocus[] focus) => Aim(focus[0], () => CardOf(firstFlagship));
}
