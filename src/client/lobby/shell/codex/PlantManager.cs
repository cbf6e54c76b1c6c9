namespace Game;

/// <summary>Lets a short tap on a planet or another thing in the lobby open what the codex knows about it.</summary>
public sealed class PlantManager : Component, IPointerDown, IPointerUp
{
    private const float longestTap = 0.5f;
    private const float farthestTap = 12;

    /// <summary>The key of its text in the book; without one a tap only sounds.</summary>
    [Authored] public string? plantName = "";

    private float pressTime;

    public void OnPointerDown(PointerEvent e) => pressTime = Time.now;

    public void OnPointerUp(PointerEvent e)
    {
        if (Time.now - pressTime > longestTap || Vector2.Distance(e.position, e.pressPosition) > farthestTap) return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClickHouse);
        if (plantName is null) return;
        BookMainPanel.Open(Common.Book, "Default", plantName);
        KestLuaClient.Call("QuestSystem.OnGoodScholar");
    }
}
