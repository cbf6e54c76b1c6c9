namespace Game;

/// <summary>Draws the icons of one set over a text.</summary>
public class SpriteGraphic : SpriteQuads
{
    [Authored] public SpriteAsset? spriteAsset;

    // The frames of animated icons, and how many of them pass in a second.
    [Authored] public int _cellAmount = 1;
    [Authored] public float _speed;

    /// <summary>The text with which the icons fade.</summary>
    internal Text? owner;

    private Material? _defaultMater;

    public bool inUse => spriteAsset != null;

    protected override float opacity => owner == null ? 1 : OpacityOf(owner);

    private protected virtual string shaderName => "Hidden/KestUI/InlineText";

    protected override void OnCreate()
    {
        takesPointer = false;
        if (spriteAsset != null) InitSpriteAsset(spriteAsset);
    }

    public void InitSpriteAsset(SpriteAsset asset)
    {
        spriteAsset = asset;
        quads.Clear();
        // Icons that stand still need no shader, and so join the draw call of their text.
        material = asset.IsStatic ? null : Animated();
    }

    public void NoUse()
    {
        spriteAsset = null;
        quads.Clear();
    }

    private static float OpacityOf(Text text) => text.enabled ? text.color.a : 0;

    private Material Animated()
    {
        if (_defaultMater == null) _defaultMater = new Material(Shader.Find(shaderName)!);
        _defaultMater.SetFloat("_CellAmount", _cellAmount);
        _defaultMater.SetFloat("_Speed", _speed);
        _defaultMater.SetFloat("EMOJI_ANIMATION", 1);
        return _defaultMater;
    }
}
