namespace Game;

/// <summary>Draws the icons of one set for all older texts of a scene.</summary>
public sealed class SpriteGraphic0 : SpriteGraphic
{
    private protected override string shaderName => "Hidden/UI/Emoji";
}
