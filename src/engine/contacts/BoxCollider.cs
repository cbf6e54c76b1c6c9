namespace Orrery;

/// <summary>A rectangular collider that turns with its object.</summary>
public sealed class BoxCollider : Collider
{
    private Vector2 ownSize = Vector2.one;

    [Authored]
    public Vector2 size
    {
        get => ownSize;
        set
        {
            ownSize = value;
            NoteChange();
        }
    }

    private protected override void Shape(in Stretch by)
    {
        pieces.Clear();
        var right = by.Apply(new Vector2(ownSize.x / 2, 0));
        var top = by.Apply(new Vector2(0, ownSize.y / 2));
        AddPiece([(-right - top).ToPoint(), (right - top).ToPoint(), (right + top).ToPoint(), (top - right).ToPoint()]);
    }
}
