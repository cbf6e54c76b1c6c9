namespace Game;

/// <summary>Plays the sounds and the music of the game, as far as the options allow.</summary>
public partial class QXAudioPlayer : Component
{
    private const string place = "AudioPlayer";
    private const string none = nameof(QXAudio.None);

    /// <summary>The volume of all sounds in battle.</summary>
    [Authored] public float audioVolumn = 0.25f;

    /// <summary>Plays what is heard once.</summary>
    private AudioSource audioSource = null!;

    private KestAudioClipManager? clipManager;

    static QXAudioPlayer() => Engine.OnReset(() => (instance, battleAudioEnable) = (null, false));

    public static QXAudioPlayer? instance { get; private set; }

    /// <summary>Whether weapons and explosions are heard; switched on while a battle runs.</summary>
    public static bool battleAudioEnable { get; set; }

    public static bool soundEnable => SystemOptionHelper.soundEnable;
    public static bool battleSoundEnable => soundEnable && battleAudioEnable;

    /// <summary>Makes the one player, or gives the present one other clips.</summary>
    public static void Create(KestAudioClipManager clips)
    {
        if (instance == null)
        {
            var made = SceneObject.Instantiate(KestResourceManager.instance!.LoadAsset<SceneObject>("GlobalObject", place)!);
            made.name = place;
            made.KeepAcrossScenes();
        }
        instance!.Init(clips);
    }

    protected override void OnCreate()
    {
        instance = this;
        audioSource = sceneObject.GetOrAdd<AudioSource>();
        (bgmVolume, bossVolume) = (bgmSource.volume, bossSource.volume);
    }

    protected override void OnDestroy() => instance = null;

    public void Init(KestAudioClipManager clips)
    {
        clipManager = clips;
        MuteByOptions();
    }

    public static void ApplyOption()
    {
        if (instance != null) instance.MuteByOptions();
    }

    private void MuteByOptions()
    {
        audioSource.mute = !soundEnable;
        KestUISoundPlayer.SetMute(!soundEnable);
        bgmSource.mute = bossSource.mute = !SystemOptionHelper.musicEnable;
    }

    public static void PlayOneShot(QXAudio sound, float volumnScale = 1)
    {
        if (sound == QXAudio.None || instance == null || !soundEnable) return;
        if (!instance.PlayOnce(instance.ClipOf(sound), volumnScale)) KestLog.Warning($"QXAudioPlyaer.PlayOneShot : {sound} not found.");
    }

    public static void PlayOneShot(string sound, float volumnScale)
    {
        if (sound is not ("" or none) && instance != null && soundEnable) instance.PlayOnce(instance.ClipOf(sound), volumnScale);
    }

    public static void PlayOneShot(AudioClip? clip, float volumnScale)
    {
        if (instance != null && soundEnable) instance.PlayOnce(new KestAudioClip(clip, 1), volumnScale);
    }

    private bool PlayOnce(KestAudioClip sound, float scale)
    {
        if (!sound.isNone) audioSource.PlayOneShot(sound.clip!, sound.volume * scale);
        return !sound.isNone;
    }

    internal KestAudioClip ClipOf(string sound) => clipManager?.GetClip(sound) ?? default;
    private KestAudioClip ClipOf(QXAudio sound) => ClipOf(Enum.GetName(sound) ?? "");
}
