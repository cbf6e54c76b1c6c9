/*
 * Puts a copy of each light template under this object, filling it, and works out from one timer,
 * which wraps after a second, which of them are lit.
 */
namespace Game;

/// <summary>Three lights that come on one after another, once a second.</summary>
public sealed class ArrowLightAnim : Component
{
    [Authored] public SceneObject typeArrowLight1 = null!, typeArrowLight2 = null!, typeArrowLight3 = null!;

    private Image[] lights = [];
    private float timer;

    protected override void OnCreate() => lights = [Add(typeArrowLight1), Add(typeArrowLight2), Add(typeArrowLight3)];

    private Image Add(SceneObject template)
    {
        var light = SceneObject.Instantiate(template, sceneObject).Get<Image>()!;
        light.uiRect.Fill();
        light.enabled = false;
        return light;
    }

    protected override void OnStep()
    {
        if (Time.isStall) return;
        timer = (timer + Time.unscaledStep) % 1;
        // The thresholds are 0.25, 0.5 and 0.75: at 0.6 the first two are lit, at 0.2 none.
        for (var i = 0; i < lights.Length; i++) lights[i].enabled = timer > (i + 1) / 4f;
    }
}
