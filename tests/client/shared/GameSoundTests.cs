/*
 * Checks when battle sounds may be heard, how many sources one sound may hold, and how boss music
 * takes over from the battle music. The constructor runs anew for each case and leaves a battle
 * with its audio on. Fire asks the player for a source and gets null when refused, while
 * NewEmitter makes an object that plays by itself. Finger.Run lets the seconds pass in which
 * sounds end or fade.
 */
namespace ClientTests;

public class GameSoundTests
{
    private readonly QXAudioPlayer player;

    public GameSoundTests()
    {
        Engine.Restart();
        Content.OpenGame();
        KestResourceManager.Create_Resources(null);
        Common.InitOption();
        ConfigSystem.Init();
        var clips = KestAudioClipManager.CreateManager();
        clips.LoadFromResourceManager("Audio/Game");
        QXAudioPlayer.Create(clips);
        player = QXAudioPlayer.instance!;
        Common.gameState = GameState.Battle;
        QXAudioPlayer.battleAudioEnable = true;
    }

    private static QXAudioHelper? Fire(bool loop = false) => QXAudioPlayer.Play(QXAudio.FireNormal, loop, 1);

    private static QXAudioPlayerSource NewEmitter(bool isIndependent = false)
    {
        // The host sleeps while its sound is chosen. Waking it starts the sound, so the fields
        // must be set by then.
        var host = new SceneObject("emitter");
        host.SetActive(false);
        var emitter = host.Add<QXAudioPlayerSource>();
        (emitter.audioName, emitter.independentAudioSource) = (nameof(QXAudio.FireNormal), isIndependent);
        host.SetActive(true);
        return emitter;
    }

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(false, true, false)]
    [InlineData(true, false, false)]
    public void SoundsOfBattleNeedTheBattleAndTheOption(bool isBegun, bool option, bool isHeard)
    {
        (QXAudioPlayer.battleAudioEnable, QXOption.soundEnable.value) = (isBegun, option);
        Assert.Equal((isHeard, isHeard), (Fire() is not null, NewEmitter(isIndependent: true).source!.isPlaying));
        Common.gameState = GameState.Lobby;
        Assert.Null(Fire());
    }

    [Fact]
    public void SourcesAreLimitedAndUsedAgain()
    {
        // The loop holds one source. Of the hundred shots asked for at once, those refused come
        // back as null and are dropped.
        var loop = Fire(loop: true)!;
        var shots = Enumerable.Range(0, 100).Select(_ => Fire()).OfType<QXAudioHelper>().ToList();
        // One sound gets at most half of the sources, which leaves room for the explosion.
        Assert.InRange(shots.Count, 2, ConfigSystem._.MaxAudioSourceCount.value / 2);
        Assert.NotNull(QXAudioPlayer.Play(QXAudio.EffectExplode, loop: false, 1));
        Finger.Run(3);
        Assert.True(loop.source.isPlaying);
        Assert.Contains(Fire(), shots);
    }

    [Fact]
    public void ASourceThatIsUsedAgainOwesNothingToItsLastSound()
    {
        var emitter = NewEmitter();
        QXAudioPlayer.ClearAll();
        player.sceneObject.GetInChildren<QXAudioHelper>()!.Stop();
        var next = Fire(loop: true)!;
        var volume = next.source.volume;
        // This late Stop must not reach a source that already plays the next sound.
        emitter.Stop();
        Finger.Run(1);
        Assert.Equal((true, volume), (next.source.isPlaying, next.source.volume));

        QXAudioPlayer.ClearAll();
        Finger.Run(0.4f);
        Assert.False(next.sceneObject.activeSelf);
    }

    [Fact]
    public void TheMusicOfBossesPlaysWhileAnyOfThemLives()
    {
        (bool, bool) After(params ReadOnlySpan<Action> events)
        {
            foreach (var happen in events) happen();
            Finger.Run(5.2f);
            return (player.bgmSource.isPlaying, player.bossSource.isPlaying);
        }

        QXBattle.isBattleQX = true;
        QXAudioPlayer.PlayBGM(QXAudioPlayer.BGM_BATTLE, true);
        var volume = player.bgmSource.volume;
        // Two bosses enter, so the first to leave changes nothing and the second brings the battle
        // music back.
        Assert.Equal((false, true), After(QXAudioPlayer.BossIn, QXAudioPlayer.BossIn));
        Assert.Equal((false, true), After(QXAudioPlayer.BossOut));
        Assert.Equal((true, false), After(QXAudioPlayer.BossOut));
        Assert.Equal(volume, player.bgmSource.volume, 2);
        // A leave without a boss cancels the entry that follows it.
        Assert.Equal((true, false), After(QXAudioPlayer.BossOut, QXAudioPlayer.BossIn));
        QXAudioPlayer.BossClear();
        // Where the boss track already is the background music, an entry leaves it playing there.
        Assert.Equal((true, false), After(() => QXAudioPlayer.PlayBGM(QXAudioPlayer.BGM_BATTLE_BOSS, true), QXAudioPlayer.BossIn));
    }
}
