namespace ClientTests;

/// <summary>Makes what a test writes down as a template, in a game with the usual effects.</summary>
internal static class Looks
{
    internal const float frame = 1 / 40f;

    internal static readonly Color side = new(1, 0, 0);

    internal static void Load(params (string path, string text)[] files)
    {
        Engine.Restart(1);
        Content.OpenGame();
        Content.Open(files);
        KestResourceManager.Create_Resources(null);
        Common.factions = new() { [0] = new InfoFaction { mainColor = side } };
        Common.gameState = GameState.Battle;
        Assert.True(DefineEffectStyle.Init(firstInit: true));
        DisplayEffectDetailOption.Apply(DisplayEffectLevel.High);
        EffectManager.Init();
    }

    /// <summary>The first word of the text is the name of its object.</summary>
    internal static T Make<T>(string template) where T : Component
    {
        var name = template.Split(' ', '\n')[0];
        Content.Open(($"{name}.template", template));
        return SceneObject.Instantiate(Assets.Load<SceneObject>(name)!).Get<T>()!;
    }

    internal static void Run(float seconds) => Finger.Run(seconds, frame);
}
