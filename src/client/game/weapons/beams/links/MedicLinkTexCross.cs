namespace Game;

/// <summary>A healing beam for models with two pictures that run against each other.</summary>
public sealed class MedicLinkTexCross : MedicLink
{
    protected override float defaultTextureSpeed => 1;
}
