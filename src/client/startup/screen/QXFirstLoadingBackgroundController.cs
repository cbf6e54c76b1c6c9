namespace Game;

/// <summary>The picture and the music behind the start-up, which tells it by messages how far it has come.</summary>
public sealed class QXFirstLoadingBackgroundController : Component
{
    // Seen while the game prepares itself, while it asks the player, and while it logs in.
    [Authored] public SceneObject? goStage1;
    [Authored] public SceneObject? goStage2;
    [Authored] public SceneObject? goStage3;

    [Authored] public AudioSource audioSource = null!;

    public int bgStage { get; private set; } = 1;

    public void MC_Stage1() => Enter(1);
    public void MC_Stage2() => Enter(2);
    public void MC_Stage3() => Enter(3);

    public void MC_OptionLoaded()
    {
        KestLog.Debug("QXFirstLoadingBackgroundController.MC_OptionLoaded");
        audioSource.mute = !SystemOptionHelper.musicEnable;
    }

    private void Enter(int stage)
    {
        KestLog.Debug($"QXFirstLoadingBackgroundController.MC_Stage{stage}");
        goStage1.Living()?.SetActive(stage == 1);
        goStage2.Living()?.SetActive(stage == 2);
        goStage3.Living()?.SetActive(stage == 3);
        bgStage = stage;
    }
}
