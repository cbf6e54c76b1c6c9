/*
 * Redraws only in a step that finds renew set, whether by OnEnable, MC_Renew or a direct write, so
 * isLit isn't worked out in each frame. A subclass supplies isLit alone, and a change in the data
 * behind it stays unseen until renew is set again.
 */
namespace Game;

/// <summary>A badge whose first child glows and turns while there is something to do; it looks when it is enabled or told to.</summary>
public abstract class GlowingToDo : Component
{
    private const float turnTime = 4;

    private static readonly Color litText = new(0.9f, 0.82941175f, 0.014117648f, 0.9f);

    public bool renew;
    [Authored] public Image? light;
    [Authored] public Text? text;

    private Color _colorOldLight, _colorOldText;

    protected abstract bool isLit { get; }

    protected override void OnCreate()
    {
        if (light != null) _colorOldLight = light.color;
        if (text != null) _colorOldText = text.color;
    }

    protected override void OnEnable() => renew = true;

    public void MC_Renew() => renew = true;

    protected override void OnStep()
    {
        if (renew) Light(isLit);
        renew = false;
    }

    private void Light(bool on)
    {
        var glow = sceneObject.children[0];
        sceneObject.Get<Image>()!.enabled = on;
        glow.SetActive(on);
        if (light != null) light.color = on ? Color.yellow : _colorOldLight;
        if (text != null) text.color = on ? litText : _colorOldText;
        // The turn loops without end, so another is started only if none is playing on the glow.
        if (on && !Tweens.IsPlaying(glow)) Tweens.Turn(glow, 360, turnTime).By().Ease(Ease.Linear).Loops(-1).Unscaled();
    }
}
