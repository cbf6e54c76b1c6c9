namespace Game;

/// <summary>Lets the pictures of a part fade in, and shows what belongs to them when they are there; all in real time.</summary>
public sealed class EffectModelAppear_Part : Component
{
    [Authored] public float fadeTime = 2;
    [Authored] public float delayTime = 1;
    [Authored] public List<SpriteRenderer> modelSprites = [];

    /// <summary>Not seen until the end.</summary>
    [Authored] public List<SceneObject> hideObjs = [];

    protected override void OnEnable()
    {
        ShowRest(false);
        Tweens.Call(fadeTime + delayTime, () => ShowRest(true)).Unscaled().Id(this);
        foreach (var sprite in modelSprites)
            if (sprite != null) Tweens.Fade(sprite, 1, fadeTime).From(0).Delay(delayTime).Ease(Ease.InQuad).Unscaled().Id(this);
    }

    protected override void OnDisable() => Tweens.Kill(this);

    private void ShowRest(bool show)
    {
        foreach (var rest in hideObjs)
            if (rest != null) rest.SetActive(show);
    }
}
