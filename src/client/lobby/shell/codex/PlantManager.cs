namespace Game;

/// <summary>Lets a short tap on a planet or another thing in the lobby open what the codex knows about it.</summary>
public sealed class PlantManager : ShortTapTarget
{
    /// <summary>The key of its text in the book; without one a tap only sounds.</summary>
    [Authored] public string? plantName = "";

    protected override void OnTap()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClickHouse);
        if (plantName is null) return;
        BookMainPanel.Open(Common.Book, "Default", plantName);
        KestLuaClient.Call("QuestSystem.OnGoodScholar");
    }
}
