namespace Server;

/// <summary>Takes what games post without waiting for an answer: lines of their log, and analytics events.</summary>
public static class Collectors
{
    public const string logFile = "games.log";
    public const string analyticsFile = "analytics.log";

    public static void AddTo(WebVerbs web, string folder)
    {
        var log = new Journal(Path.Combine(folder, logFile));
        var analytics = new Journal(Path.Combine(folder, analyticsFile));
        web.Post(EntryService.path + "log", body => log.Keep("log", body));
        web.Post("analytics/event", body => analytics.Keep("event", body));
        web.Post("analytics/online", body => analytics.Keep("online", body));
    }
}
