namespace Game;

/// <summary>Plays the short sounds of buttons and dialogs, by name, in every scene.</summary>
public sealed class KestUISoundPlayer : Component
{
    public bool mute;

    private AudioSource audioSource = null!;
    private KestAudioClipManager? clipManager;

    static KestUISoundPlayer() => Engine.OnReset(() => instance = null);

    public static KestUISoundPlayer? instance { get; private set; }

    /// <summary>Makes the one player from its template, or takes one that stands in the scene; later calls change nothing.</summary>
    public static KestUISoundPlayer Create(KestAudioClipManager clips, string resPath)
    {
        if (instance != null) return instance;
        var host = SceneObject.FindActive(nameof(KestUISoundPlayer))
            ?? SceneObject.Instantiate(KestResourceLoad.LoadAsset<SceneObject>(resPath)!);
        host.name = nameof(KestUISoundPlayer);
        host.KeepAcrossScenes();
        instance = host.Get<KestUISoundPlayer>()!;
        instance.Init(clips);
        return instance;
    }

    protected override void OnCreate() => audioSource = sceneObject.GetOrAdd<AudioSource>();

    public void Init(KestAudioClipManager clips)
    {
        clipManager = clips;
        ClickedControl.clickedSilently = Click;
    }

    /// <summary>A KestButton that makes no sound is silent on purpose.</summary>
    private static void Click(ClickedControl control)
    {
        if (control == null || control.sceneObject.Get<KestUI.KestButton>() == null) Play(KestUISoundId.Click);
    }

    /// <summary>False when there is no such sound; true also while nothing is heard.</summary>
    public static bool Play(string audioName) => instance != null && instance.Play_(audioName);

    /// <summary>The sound with the name of a member of any enumeration.</summary>
    public static bool Play(Enum audioType) => Play(audioType.ToString());

    public static bool Play(AudioClip clip)
    {
        if (instance == null) return false;
        instance.PlayOnce(clip, 1);
        return true;
    }

    public bool Play_(string audioName)
    {
        if (clipManager?.GetClip(audioName) is not { isNone: false } sound) return false;
        PlayOnce(sound.clip!, sound.volume);
        return true;
    }

    private void PlayOnce(AudioClip clip, float volume)
    {
        if (!mute) audioSource.PlayOneShot(clip, volume);
    }

    public static bool Stop()
    {
        if (instance == null) return false;
        if (!instance.mute) instance.audioSource.Stop();
        return true;
    }

    public static void SetMute(bool mute)
    {
        if (instance != null) instance.mute = mute;
    }
}
