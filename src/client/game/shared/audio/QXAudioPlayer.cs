namespace Game;

/// <summary>Plays the sounds and the music of the game, as far as the options allow.</summary>
public class QXAudioPlayer : Component
{
    // The places of the music in its list.
    public const int BGM_MAIN = 0;
    public const int BGM_BATTLE = 1;
    public const int BGM_BATTLE_BOSS = 2;
    public const int BGM_BATTLE_WIN = 3;
    public const int BGM_BATTLE_LOSS = 4;
    public const int BGM_MENU = 5;
    public const int BGM_FIRSTLOADING = 6;

    private const string place = "AudioPlayer";
    private const string none = nameof(QXAudio.None);
    private const string sourceName = "Audio";
    private const int lowPriority = 196;

    /// <summary>Seconds in which the sounds of a battle fade away, and in which one music gives way to the other.</summary>
    private const float fadeOut = 0.25f, fadeTime = 5;

    /// <summary>Seconds over which sounds are strewn, since those that begin with the frames hum.</summary>
    private const float spread = 0.017f;

    /// <summary>More copies at once only make a sound louder, and take the sources that explosions need.</summary>
    private const int mostCopies = 3;

    /// <summary>The volume of all sounds in battle.</summary>
    [Authored] public float audioVolumn = 0.25f;

    [Authored] public AudioSource bgmSource = null!;
    [Authored] public AudioSource bossSource = null!;

    /// <summary>The music, in the order of the BGM constants.</summary>
    [Authored] public List<AudioClip?> bgm = [];

    /// <summary>How many bosses are on the field.</summary>
    public int bossRefCounter;

    /// <summary>Plays what is heard once.</summary>
    private AudioSource audioSource = null!;

    private KestAudioClipManager? clipManager;

    /// <summary>The sources for sounds in battle: those that are free, and all of them.</summary>
    private readonly Queue<QXAudioHelper> recycled = [];
    private readonly List<QXAudioHelper> pool = [];

    private float bgmVolume, bossVolume;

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

    /// <summary>Goes on with the music that already plays.</summary>
    public static void PlayBGM(int idx, bool loop) => PlayBGM(idx, loop, null);

    /// <param name="own">What a mode plays in place of this music.</param>
    public static void PlayBGM(int idx, bool loop, AudioClip? own) => instance.Living()?.PlayMusic(own.Living() ?? instance!.bgm[idx], loop);

    private void PlayMusic(AudioClip? piece, bool loop)
    {
        bgmSource.loop = loop;
        if (bgmSource.clip == piece) return;
        Silence(bossSource);
        bgmSource.clip = piece;
        bgmSource.volume = bgmVolume;
        bgmSource.Play();
    }

    private void Silence(AudioSource source)
    {
        Tweens.Kill(this);
        source.volume = 0;
        source.Stop();
    }

    /// <summary>Silence, for whatever comes after a battle.</summary>
    public static void ResetBGM() => instance.Living()?.StopMusic();

    private void StopMusic()
    {
        Silence(bossSource);
        bgmSource.volume = bgmVolume;
        bgmSource.Stop();
    }

    /// <summary>Also forgets what played, so that it can begin again.</summary>
    public static void StopBGM()
    {
        PauseBGM();
        if (instance != null) instance.bgmSource.clip = null;
    }

    public static void PauseBGM() => instance.Living()?.bgmSource.Stop();
    public static void UnpauseBGM() => instance.Living()?.bgmSource.Play();
    public static void BossIn() => instance.Living()?.OnBossIn();
    public static void BossOut() => instance.Living()?.OnBossOut();

    public static void BossClear()
    {
        if (instance != null) instance.bossRefCounter = 0;
    }

    public void OnBossIn()
    {
        if (!isFighting) return;
        bossRefCounter++;
        if (bossRefCounter == 1) Fade(bossSource, bossVolume, bgmSource, bgmVolume);
    }

    public void OnBossOut()
    {
        if (!isFighting) return;
        bossRefCounter--;
        if (bossRefCounter == 0) Fade(bgmSource, bgmVolume, bossSource, bossVolume);
    }

    private static bool isFighting => QXBattle.isBattleQX && !QXBattle.isGameStop;

    /// <summary>
    /// The old music goes in the first half, the new one comes at the end. Where a battle begins with the music of its boss, it goes on.
    /// </summary>
    private void Fade(AudioSource to, float toVolume, AudioSource from, float fromVolume)
    {
        if (to.clip == from.clip) return;
        Tweens.Kill(this);
        to.volume = 0;
        to.Play();
        Tweens.Value(0, 1, fadeTime, part =>
        {
            to.volume = MathF.Max(0, (part - 0.8f) / 0.2f) * toVolume;
            from.volume = Math.Clamp((0.5f - part) * 2, 0, 1) * fromVolume;
        }).Ease(Ease.OutExpo).Id(this).OnDone(from.Stop);
    }
}
