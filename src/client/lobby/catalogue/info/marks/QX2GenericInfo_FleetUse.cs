namespace Game;

/// <summary>Shows that an entry serves in another fleet than the one that is being edited.</summary>
public class QX2GenericInfo_FleetUse : InfoWidget
{
    [Authored] public SceneObject tips = null!;

    public void MC_Show(QX2GenericSource source) =>
        tips.SetActive(source.isInFleet && QXFleetUseEditorUIEvent.isValid && QXFleetUseEditorUIEvent.IsInOtherUse(source));
}
