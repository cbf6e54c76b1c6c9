namespace Game;

/// <summary>Ends the game shortly after its first scene has been drawn, for checks that only want to know that.</summary>
public sealed class FirstSceneReport : Component
{
    private int errors;

    public static void Begin()
    {
        var node = new SceneObject(nameof(FirstSceneReport));
        node.KeepAcrossScenes();
        node.Add<FirstSceneReport>();
    }

    protected override void OnCreate()
    {
        EngineLog.received += Count;
        StartRoutine(Run());
    }

    protected override void OnDestroy() => EngineLog.received -= Count;

    private void Count(string message, string trace, LogType type) => errors += type is LogType.Log or LogType.Warning ? 0 : 1;

    private IEnumerator<Wait> Run()
    {
        do yield return Wait.endOfFrame;
        while (Scenes.active.roots.Count == 0 || Drawing.callCount == 0);
        // What a scene sets up in its first frames can still fail.
        yield return Wait.RealSeconds(2);
        Console.WriteLine($"Scene {Scenes.active.name} was drawn with {errors} errors");
        Engine.Quit(errors == 0 ? 0 : 1);
    }
}
