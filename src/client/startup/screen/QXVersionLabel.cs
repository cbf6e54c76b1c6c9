namespace Game;

/// <summary>Writes the game's version into the text beside it, and below it that of the content once it is known.</summary>
public sealed class QXVersionLabel : Component
{
    private const int centuryDigits = 2;

    private string? shownTime;

    protected override void OnStep()
    {
        if (shownTime == GameClient.urdataTime) return;
        shownTime = GameClient.urdataTime;
        var content = shownTime.Length > centuryDigits ? $"\n{shownTime[centuryDigits..]}" : "";
        sceneObject.Get<Text>()!.text = $"v{QXConst.version}{content}";
    }
}
