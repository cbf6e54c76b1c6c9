namespace Game;

/// <summary>A link for models with two pictures that run against each other.</summary>
public sealed class AppointLinkTexCross : AppointLink
{
    protected override float defaultTextureSpeed => 1;
}
