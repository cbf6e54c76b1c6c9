namespace Game;

/// <summary>A set of icons for texts, kept as a template; the engine brings their pictures onto one page by itself.</summary>
public sealed class SpriteAsset : Component
{
    /// <summary>The number by which markup names the set.</summary>
    [Authored] public int Id;

    /// <summary>Off for icons whose frames lie side by side in a picture that repeats.</summary>
    [Authored] public bool IsStatic = true;

    [Authored] public List<SpriteInforGroup> ListSpriteGroup = [];
}

/// <summary>One icon with its frames.</summary>
public sealed class SpriteInforGroup
{
    [Authored] public string Tag = "";
    [Authored] public List<SpriteInfor> ListSpriteInfor = [];

    /// <summary>The picture's width by its height.</summary>
    [Authored] public float Width = 1;

    /// <summary>The picture's height in the units of texts.</summary>
    [Authored] public float Size = 28;
}

/// <summary>One frame of an icon.</summary>
public sealed class SpriteInfor
{
    [Authored] public Sprite? Sprite;
}
