/*
 * Flips the stored sound option on a click, has the audio player apply it, and shows or hides the
 * highlight to match.
 */
namespace Game;

/// <summary>Switches the sounds on or off.</summary>
public sealed class QX2BattleSoundButton : OptionButton
{
    [Authored] public Image highlight = null!;

    protected override void OnStart() => Refresh();

    public override void OnClick()
    {
        base.OnClick();
        QXOption.soundEnable.value = !QXOption.soundEnable;
        QXAudioPlayer.ApplyOption();
        Refresh();
    }

    private void Refresh() => highlight.enabled = QXOption.soundEnable;
}
