namespace Game;

/// <summary>Switches on the object that holds the dialogs of a scene.</summary>
public sealed class ModalDialogCtrlMgr : Component
{
    [Authored] public SceneObject modalDialogCtrl = null!;

    protected override void OnCreate() => modalDialogCtrl.SetActive(true);
}
