namespace Game;

/// <content>The sounds of a battle, each on a source of its own that is used again.</content>
public partial class QXAudioPlayer
{
    private const string sourceName = "Audio";
    private const int lowPriority = 196;
    private const float fadeOut = 0.25f;

    /// <summary>Seconds over which sounds are strewn, since those that begin with the frames hum.</summary>
    private const float spread = 0.017f;

    /// <summary>More copies at once only make a sound louder, and take the sources that explosions need.</summary>
    private const int mostCopies = 3;

    private readonly Queue<QXAudioHelper> recycled = [];
    private readonly List<QXAudioHelper> pool = [];

    /// <summary>Null when nothing is heard: outside of battles, with sound switched off, or when too much plays already.</summary>
    public static QXAudioHelper? Play(QXAudio sound, bool loop, float volumnScale) =>
        sound != QXAudio.None && isHeard ? instance!.PlayNamed(Enum.GetName(sound) ?? "", loop, volumnScale) : null;

    public static QXAudioHelper? Play(string sound, bool loop, float volumnScale) =>
        sound is not ("" or none) && isHeard ? instance!.PlayNamed(sound, loop, volumnScale) : null;

    public static QXAudioHelper? Play(AudioClip? clip, bool loop, float volumnScale) =>
        isHeard ? instance!.Play(new KestAudioClip(clip, 1), "", loop, volumnScale) : null;

    private static bool isHeard => instance != null && Common.isInBattle && battleSoundEnable;

    private QXAudioHelper? PlayNamed(string sound, bool loop, float volumnScale)
    {
        var copies = 0;
        foreach (var helper in pool)
            if (helper.sound == sound && helper.sceneObject.activeSelf) copies++;
        return copies < mostCopies || loop ? Play(ClipOf(sound), sound, loop, volumnScale) : null;
    }

    private QXAudioHelper? Play(KestAudioClip sound, string name, bool loop, float volumnScale)
    {
        if (sound.isNone || TakeSource() is not { } helper) return null;
        helper.sound = name;
        helper.source.clip = sound.clip;
        helper.source.loop = loop;
        helper.source.volume = audioVolumn * sound.volume * volumnScale;
        helper.source.PlayDelayed(loop ? 0 : LookRandom.Range(0, spread));
        return helper;
    }

    private QXAudioHelper? TakeSource()
    {
        if (recycled.TryDequeue(out var free))
        {
            free.sceneObject.SetActive(true);
            return free;
        }
        if (sceneObject.children.Count > ConfigSystem._.MaxAudioSourceCount) return null;
        var made = new SceneObject(sourceName, sceneObject);
        made.Add<AudioSource>().priority = lowPriority;
        pool.Add(made.Add<QXAudioHelper>());
        return pool[^1];
    }

    public static void Free(QXAudioHelper helper)
    {
        if (instance == null || !helper.sceneObject.activeSelf) return;
        helper.sceneObject.SetActive(false);
        instance.recycled.Enqueue(helper);
    }

    /// <summary>Lets all sounds of the battle fade away.</summary>
    public static void ClearAll()
    {
        if (instance == null) return;
        foreach (var child in instance.sceneObject.children)
            if (child.activeSelf && child.Get<QXAudioHelper>() is { } helper) FadeAway(helper);
    }

    private static void FadeAway(QXAudioHelper helper)
    {
        var fade = Tweens.To(helper.source, source => source.volume, (source, volume) => source.volume = volume, 0, fadeOut);
        fade.Unscaled().OnDone(helper.Stop);
    }
}
