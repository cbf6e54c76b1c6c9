namespace Game;

/// <summary>Base of the small buttons that change an option during a battle.</summary>
public abstract class OptionButton : Component
{
    protected override void OnCreate() => sceneObject.Get<Button>()!.clicked.Add(OnClick);

    public virtual void OnClick() => QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick, 1);
}
