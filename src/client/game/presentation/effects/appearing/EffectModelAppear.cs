namespace Game;

/// <summary>Base of the ways in which a ship comes into the battle.</summary>
public abstract class EffectModelAppear : Effect
{
    /// <summary>Bursts as wide as the ship; there may be none.</summary>
    [Authored] public ParticleSystem? ps;

    protected readonly List<SpriteRenderer> modelSprites = [];

    private Vector3 psScale;

    protected override void OnCreate()
    {
        if (ps != null) psScale = ps.sceneObject.localScale;
    }

    public override void Init(Color color, Model? model)
    {
        mainColor = color;
        this.model = model;
        sceneObject.SetActive(false);
    }

    public override void Play(string playKey)
    {
        Finish();
        sceneObject.SetActive(true);
        modelSprites.Clear();
        model!.GetModelSpriteRenderer(modelSprites);
        if (effectPlayDurationTime <= 0) return;
        Begin(effectPlayDurationTime);
        if (ps == null) return;
        ps.sceneObject.localScale = psScale * (model.boundRadius / 100);
        ps.Play();
    }

    protected abstract void Begin(float seconds);

    /// <summary>Gives the sprites their own look back.</summary>
    protected abstract void Restore();

    protected void End()
    {
        Restore();
        sceneObject.SetActive(false);
    }

    protected override void OnDisable() => Finish();

    /// <summary>A ship that goes, or appears again, before it is all there must not stay as it is.</summary>
    private void Finish()
    {
        if (Tweens.Kill(this) > 0) Restore();
    }
}
