using System.Text;

namespace Game;

/// <summary>Tells in the log's object view where an effect comes from; for templates that are being looked into.</summary>
public sealed class EffectDebug : Component
{
    private const float pause = 1;

    public bool recyclable;
    public SceneObject? creater;
    public int sceneCounter = -1;

    /// <summary>The units and objects above its creator.</summary>
    public string unitName = "";

    private Effect? effect;
    private float timer;

    protected override void OnCreate() => effect = sceneObject.Get<Effect>();

    protected override void OnStep()
    {
        if (effect == null) return;
        recyclable = effect.recyclable;
        creater = effect.creater;
        sceneCounter = effect.sceneCounter;
        timer += Time.unscaledStep;
        if (timer < pause) return;
        timer = 0;
        if (creater != null) unitName = Above(creater);
    }

    private static string Above(SceneObject from)
    {
        var text = new StringBuilder();
        for (var at = from.parent; at != null; at = at.parent)
        {
            if (at.Get<Unit>() is { } unit) text.Append(at.name).Append('@').Append(Numbers.Text(unit.playerId));
            else if (text.Length > 0) text.Append('\n').Append(at.name);
        }
        return text.ToString();
    }
}
