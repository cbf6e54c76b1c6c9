/*
 * Fills a button from an info and brings it in by fade or by a rise from its own height below.
 * Show and Hide both end in Animate, which replaces the movement under way.
 */
namespace Game;

/// <summary>A button of a page label bar.</summary>
public sealed class LobbyPageLabelButton : LabelButton
{
    [Authored] public Text textTitle = null!;

    /// <summary>On: it fades in. Off: it rises from below.</summary>
    [Authored] public bool fadeOrMove;

    private Action<Button>? onClick;

    private UIRect rect => sceneObject.uiRect!;

    protected override void OnCreate()
    {
        base.OnCreate();
        // Starts it hidden at once, since a time of zero completes the tween.
        Hide(0, 0);
    }

    public void Show(SPageLabelButtonInfo info, float time, float delay)
    {
        Name(info.name, info.onCheckToDo);
        textTitle.text = KestLocalization.GetUI("PageSubLabel", info.name);
        onClick = info.onClick;
        Animate(isShown: true, time, delay);
    }

    public void Hide(float time, float delay)
    {
        Unname();
        // A press while the button is still on its way out then runs no action.
        onClick = null;
        var way = Animate(isShown: false, time, delay);
        if (time == 0) way.Complete();
    }

    private Tween Animate(bool isShown, float time, float delay)
    {
        if (fadeOrMove)
        {
            // Changes at once, before the fade, so a button fading out stops taking presses
            // immediately.
            cg.blocksPointer = isShown;
            return FadeTo(isShown ? 1 : 0, time, delay);
        }
        Tweens.Kill(this);
        return Tweens.MoveAnchoredY(rect, isShown ? 0 : -rect.height, time).Delay(delay).Unscaled().Id(this);
    }

    private protected override void OnClick()
    {
        if (isLocked) return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClickHouse);
        onClick?.Invoke(button);
    }
}
