namespace Game;

/// <summary>A dialog whose panel slides in to the middle, and out.</summary>
public class ModalDialogMoveShow : KestModalDialog
{
    [Authored] public SceneObject mainPanel = null!;

    public override void Show(float animTime)
    {
        base.Show(animTime);
        mainPanel.localPosition = Vector3.zero;
        Slide.In(this, mainPanel, animTime);
    }

    public override void Hide(float animTime)
    {
        shown = false;
        mainPanel.localPosition = Vector3.zero;
        Slide.Out(this, mainPanel, animTime);
    }
}
