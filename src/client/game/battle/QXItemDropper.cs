namespace Game;

/// <summary>Drops items where its unit dies.</summary>
public partial class QXItemDropper : Component
{
    public void Drop() => throw new NotImplementedException();
}
