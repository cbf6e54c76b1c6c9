/*
 * Passes each event to the list panel, if Init has set one, and to event.log, if writeFile is on.
 * The two are independent, and an event recorded while neither is there is lost.
 */
namespace Game;

/// <summary>Records what happened, such as the steps of a sign-in, for testers.</summary>
public static class KestLogEvent
{
    static KestLogEvent() => Engine.OnReset(() => (writeFile, instance) = (false, null));

    public static bool writeFile { get; set; }
    public static KestLogEventListMainPanel? instance { get; private set; }

    public static void Init(KestLogEventListMainPanel? mainPanel) => instance = mainPanel;

    /// <summary>
    /// Passes no colour, which leaves the choice to the panel's colorDefault.
    /// </summary>
    public static void Event(string tagFlag, string title, string detail) => Record(tagFlag, title, detail, null);
    public static void Event(string tagFlag, string title, string detail, Color color) => Record(tagFlag, title, detail, color);

    private static void Record(string tagFlag, string title, string detail, Color? color)
    {
        if (instance != null) instance.Add(tagFlag, title, detail, color);
        if (writeFile) LogFile.Append("event.log", $"tag:{tagFlag}", $"title:{title}", $"detail:{detail}", "--");
    }
}
