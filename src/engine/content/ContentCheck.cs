namespace Orrery;

/// <summary>Builds every template and scene of the open bundles to see whether they are sound.</summary>
public static class ContentCheck
{
    /// <summary>One line for each mistake.</summary>
    public static List<string> Run()
    {
        var mistakes = new List<string>();
        void Note(string message, string trace, LogType type) => mistakes.Add(message);
        EngineLog.received += Note;
        Assets.LoadAll<SceneObject>("");
        Assets.LoadAll<Material>("");
        foreach (var scene in Assets.scenes.Distinct()) new SceneLoad(scene, additive: true).Check();
        EngineLog.received -= Note;
        return mistakes;
    }
}
