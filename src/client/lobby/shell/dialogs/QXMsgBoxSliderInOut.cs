namespace Game;

/// <summary>A message box that slides in from the left and out to the right.</summary>
public class QXMsgBoxSliderInOut : KestMessageBox
{
    private const float slideOutTime = 0.25f;

    [Authored] public SceneObject mainPanel = null!;

    public override void Show(float animTime)
    {
        base.Show(animTime);
        SideSlide.In(this, mainPanel, animTime);
    }

    public override void Hide(float animTime)
    {
        hideAnimDelay = slideOutTime;
        SideSlide.Out(this, mainPanel, animTime);
    }
}
