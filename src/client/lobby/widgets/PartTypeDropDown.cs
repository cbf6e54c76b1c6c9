namespace Game;

/// <summary>Lets the drop-down beside it show the entries of its template.</summary>
public sealed class PartTypeDropDown : Component
{
    protected override void OnStart() => sceneObject.Get<Dropdown>()!.Refresh();
}
