using KestLua;

namespace Game;

/// <summary>The sliding box of announcements; it tells the quests when the player has looked at it for a while.</summary>
public class MessageBoxMoveShow : KestMessageBox
{
    private const float readingTime = 5;

    [Authored] public SceneObject mainPanel = null!;

    private float time;
    private bool start;

    public override void Show(float animTime)
    {
        start = true;
        time = 0;
        base.Show(animTime);
        mainPanel.localPosition = Vector3.zero;
        Slide.In(this, mainPanel, animTime);
    }

    public override void Hide(float animTime)
    {
        shown = start = false;
        mainPanel.localPosition = Vector3.zero;
        Slide.Out(this, mainPanel, animTime);
    }

    protected override void OnStep()
    {
        base.OnStep();
        if (!start) return;
        time += Time.unscaledStep;
        if (time < readingTime) return;
        start = false;
        KestLuaClient.Call("QuestSystem.OnLookingAnnouncement", time);
    }
}
