namespace Game;

/// <summary>A dialog whose panel slides in and out at the height that it has.</summary>
public class ModalDialogMoveShow2 : KestModalDialog
{
    [Authored] public SceneObject mainPanel = null!;

    public override void Show(float animTime)
    {
        // Half way out, the panel would take that place for its own.
        Tweens.Kill(this, complete: true);
        base.Show(animTime);
        Slide.In(this, mainPanel, animTime);
    }

    public override void Hide(float animTime)
    {
        shown = false;
        Slide.Out(this, mainPanel, animTime).OnDone(() => Slide.PutAt(mainPanel, 0));
    }
}
