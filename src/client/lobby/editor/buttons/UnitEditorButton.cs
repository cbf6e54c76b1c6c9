namespace Game;

/// <summary>A button that acts on the ship in the editor; it does nothing while a part is dragged.</summary>
public abstract class UnitEditorButton : KestSceneLoadBehaviour
{
    protected UIRect rect => sceneObject.uiRect!;

    public void OnClick()
    {
        if (!QXUnitEditorUIEvent.inDragging && QXUnitEditorUIEvent.FindUnit() is { } ship) Act(ship);
    }

    protected override void OnCreate() => sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);

    protected abstract void Act(CustomUnit ship);
}
