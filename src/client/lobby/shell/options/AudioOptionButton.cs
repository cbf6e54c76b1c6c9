namespace Game;

/// <summary>Base of the switches of what is heard; at the low level of effects they are off and locked.</summary>
public abstract class AudioOptionButton : Component
{
    /// <summary>Shown while the option is on.</summary>
    [Authored] public Image highlight = null!;

    private protected abstract KestPerfBool option { get; }

    private static bool isLocked => SystemOptionHelper.displayEffectLevel == DisplayEffectLevel.Low;
    private Button button => sceneObject.GetOrAdd<Button>();

    protected override void OnCreate() => button.clicked.Add(OnClick);

    protected override void OnEnable()
    {
        button.interactable = !isLocked;
        highlight.enabled = !isLocked && option;
    }

    private void OnClick()
    {
        if (isLocked) return;
        option.Set(!option);
        QXAudioPlayer.ApplyOption();
        highlight.enabled = option;
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
    }
}

/// <summary>Switches the music.</summary>
public sealed class QXOptionMusicButton : AudioOptionButton
{
    private protected override KestPerfBool option => QXOption.musicEnable;
}

/// <summary>Switches the sounds.</summary>
public sealed class QXOptionSoundButton : AudioOptionButton
{
    private protected override KestPerfBool option => QXOption.soundEnable;
}
