/*
 * Checks how clips get their names and volumes from file names, and when the sound player and the
 * buttons are heard. The constructor opens the game's content, lays a source of made-up file names
 * over it and loads these into the clip manager that the tests share with the player.
 */
using KestUI;

namespace ClientTests;

public class SoundTests
{
    private readonly KestAudioClipManager clips = KestAudioClipManager.CreateManager();

    public SoundTests()
    {
        Engine.Restart();
        Content.OpenGame();
        Assets.Open(new Renamed("Hit_100", "Hit_50", "Bgm_loud", "Voice_a_70", "Boom_150", "Plain"));
        KestResourceManager.Create_Resources(null);
        clips.LoadFromResourceManager("Sounds");
    }

    /// <summary>One sound of the game under several names.</summary>
    private sealed class Renamed(params string[] names) : IContentSource
    {
        /// <summary>
        /// One real sound serves every name, and its extension is passed on to the made-up files.
        /// At least one file has to match, or the index fails.
        /// </summary>
        private readonly string sound = Directory.GetFiles(Path.Combine(Content.folder, "Audio/Game"), "Click*")[0];

        public IEnumerable<string> files => names.Select(name => $"Sounds/{name}{Path.GetExtension(sound)}").Order(StringComparer.Ordinal);
        public byte[] Read(string file) => File.ReadAllBytes(sound);
        public void Dispose() { }
    }

    [Theory]
    [InlineData("Hit", 0.5f, 1f)]
    [InlineData("Bgm", 1f)]
    [InlineData("Voice", 1f)]
    [InlineData("Boom", 1.5f)]
    [InlineData("Plain", 1f)]
    [InlineData("Unknown", 0f)]
    public void TheNamesOfTheFilesTellVariantsAndVolumes(string name, params float[] volumes) =>
        Assert.Equal(volumes, Enumerable.Range(0, 20).Select(_ => clips.GetClip(name).volume).Distinct().Order());

    [Theory]
    [InlineData("Hit", false, true, true)]
    [InlineData("Hit", true, true, false)]
    [InlineData("Unknown", false, false, false)]
    public void ThePlayerTellsWhetherItKnowsASoundAlsoWhileItIsMute(string name, bool mute, bool isKnown, bool isHeard)
    {
        // Before a player has been created nothing can be played, not even a known sound.
        Assert.False(KestUISoundPlayer.Play(name));
        var player = KestUISoundPlayer.Create(clips, "GlobalObject/KestUISoundPlayer");
        // A second Create returns the existing player, whatever clips and path it is given.
        Assert.Same(player, KestUISoundPlayer.Create(KestAudioClipManager.CreateManager(), ""));
        KestUISoundPlayer.SetMute(mute);
        // The return value tells whether the name is known; muting affects only what is heard.
        Assert.Equal((isKnown, isHeard), (KestUISoundPlayer.Play(name), player.sceneObject.Get<AudioSource>()!.isPlaying));
    }

    [Theory]
    [InlineData(false, false, 1)]
    [InlineData(true, false, 1)]
    [InlineData(false, true, 0)]
    public void AButtonClicksUnlessAnotherSoundAnswersOrItIsMeantToBeSilent(bool isAnswered, bool isSilentOnPurpose, int heard)
    {
        KestUISoundPlayer.Create(clips, "GlobalObject/KestUISoundPlayer");
        KestUISoundId.Click = "Hit";
        var button = new SceneObject("button").Add<Button>();
        if (isSilentOnPurpose) button.sceneObject.Add<KestButton>().clickAudio = QXAudio.None;
        if (isAnswered) button.clicked.Add(() => KestUISoundPlayer.Play("Boom"));
        // The counter runs on across sounds, so only its difference is compared. An answered click
        // must also give 1: Boom takes the place of the click sound instead of joining it.
        var before = AudioSource.begun;
        button.OnPointerClick(null!);
        Assert.Equal(heard, AudioSource.begun - before);
    }
}
