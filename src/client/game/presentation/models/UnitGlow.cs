namespace Game;

/// <summary>Lets a ship go dark while a second picture of it glows.</summary>
public sealed class UnitGlow : Component
{
    /// <summary>How much of its colour the ship keeps.</summary>
    private const float dark = 0.4f;

    [Authored] public SpriteRenderer spriteUnit = null!;
    [Authored] public SpriteRenderer spriteGlow = null!;

    /// <summary>The alpha of the glow in the course of its time.</summary>
    [Authored] public Curve glowShow = null!;

    private Color _orignColor;

    protected override void OnCreate()
    {
        SetGlow(0);
        _orignColor = spriteUnit.color;
    }

    /// <summary>Takes the picture of the faction, if that has one of its own.</summary>
    public void Init(int faction)
    {
        if (PictureOf(faction) is { } own) spriteGlow.sprite = own;
        spriteGlow.sceneObject.SetActive(false);
    }

    private Sprite? PictureOf(int faction)
    {
        var look = DefineModelStyle.GetSpriteLook(Common.factions[faction].spriteLookStyle, name);
        if (string.IsNullOrEmpty(look)) return null;
        return KestResourceManager.instance!.LoadAsset<Sprite>("Model/SimpleUnit", $"Sprite/UnitGlow{spriteGlow.sprite!.name}-{look}");
    }

    /// <param name="duration">With more than 0, <see cref="Glow"/> follows.</param>
    public void GlowStart(float startDuration, float duration)
    {
        spriteGlow.sceneObject.SetActive(true);
        Tweens.Value(0, glowShow.At(0), startDuration, SetGlow).Id(this);
        Tweens.Value(1, dark, startDuration, SetLight).Id(this).OnDone(() =>
        {
            ShowLamps(false);
            if (duration > 0) Glow(duration);
        });
    }

    public void Glow(float duration)
    {
        spriteGlow.sceneObject.SetActive(true);
        Tweens.Value(0, 1, duration, part => SetGlow(glowShow.At(part))).Id(this);
    }

    public void GlowEnd(float endDuration)
    {
        Tweens.Value(glowShow.At(1), 0, endDuration, SetGlow).Id(this);
        Tweens.Value(dark, 1, endDuration, SetLight).Id(this).OnDone(Restore);
    }

    /// <summary>A ship that dies while it glows mustn't begin its next life dark.</summary>
    protected override void OnDisable()
    {
        Tweens.Kill(this);
        Restore();
    }

    private void Restore()
    {
        if (spriteGlow == null || spriteUnit == null) return;
        spriteGlow.sceneObject.SetActive(false);
        SetLight(1);
        ShowLamps(true);
    }

    private void SetGlow(float alpha) => spriteGlow.color = spriteGlow.color.WithAlpha(alpha);
    private void SetLight(float part) => spriteUnit.color = Color.Lerp(Color.black, _orignColor, part).WithAlpha(1);

    private void ShowLamps(bool show)
    {
        foreach (var child in sceneObject.children)
            if (child.name.StartsWith("Light", StringComparison.Ordinal)) child.SetActive(show);
    }
}
