namespace Game;

/// <content>The music, which changes to that of the bosses while there are any.</content>
public partial class QXAudioPlayer
{
    public const int BGM_MAIN = 0;
    public const int BGM_BATTLE = 1;
    public const int BGM_BATTLE_BOSS = 2;
    public const int BGM_BATTLE_WIN = 3;
    public const int BGM_BATTLE_LOSS = 4;
    public const int BGM_MENU = 5;
    public const int BGM_FIRSTLOADING = 6;

    private const float fadeTime = 5;

    [Authored] public AudioSource bgmSource = null!;
    [Authored] public AudioSource bossSource = null!;

    /// <summary>The music by the numbers above.</summary>
    [Authored] public List<AudioClip?> bgm = [];

    /// <summary>How many bosses are on the field.</summary>
    public int bossRefCounter;

    private float bgmVolume, bossVolume;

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
