namespace ClientTests;

/// <summary>Widgets on an empty canvas, with the game's content and texts but without its tables.</summary>
internal static class Bare
{
    internal static SceneObject Begin()
    {
        Engine.Restart();
        BuiltInResources.Open(Content.Game());
        KestResourceManager.Create_Resources(null);
        KestLocalization.InitEnv("English", [nameof(Common.Story)]);
        KestLocalization.LoadFromResources();
        SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Overlay")!);
        return new SceneObject("Canvas").Add<Canvas>().sceneObject;
    }

    /// <summary>Puts a copy of a template that is written here on the canvas.</summary>
    internal static SceneObject Show(string template)
    {
        var name = template.Split(' ', '\n')[0];
        var bundle = Assets.Open(Content.Written(($"{name}.template", template)));
        var copy = SceneObject.Instantiate(Assets.Load<SceneObject>(name)!, SceneObject.FindActive("Canvas"));
        Assets.Close(bundle);
        return copy;
    }

    internal static T Show<T>(string template) where T : Component => Show(template).GetInChildren<T>(inactive: true)!;

    /// <summary>What has been noted since the last time, in one line.</summary>
    internal static string Take(this List<string> notes)
    {
        var all = string.Join(", ", notes);
        notes.Clear();
        return all;
    }
}
