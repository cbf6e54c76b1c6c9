namespace Game;

/// <summary>The text of one notice, which ends by itself; its parent is the notice.</summary>
public sealed class KestMsgScrollText : Component
{
    /// <summary>Added to the life of a notice, for its end to be seen.</summary>
    private const float fadeTime = 0.3f;

    [Authored] public Text? textMsg;

    private float showTime;

    private SceneObject item => sceneObject.parent!;

    public void Show(string msg, float time)
    {
        if (textMsg == null) textMsg = sceneObject.Get<Text>();
        if (textMsg != null) textMsg.text = msg;
        showTime = time + fadeTime;
        Fade();
    }

    public void ForceHide()
    {
        showTime = 0;
        KestGameObjectPool.Free(item);
    }

    protected override void OnStep()
    {
        if (showTime <= 0) return;
        showTime -= Time.step;
        if (showTime <= 0) ForceHide();
        else Fade();
    }

    private void Fade()
    {
        if (item.Get<CanvasGroup>() is { } group) group.alpha = Math.Min(1, showTime / fadeTime);
    }
}
