/*
 * Turns a size into one polygon of four corners, which the base class places, turns and tests.
 */
namespace Orrery;

/// <summary>A rectangular collider that turns with its object.</summary>
public sealed class BoxCollider : Collider
{
    [Authored] public Vector2 size { get; set => Change(ref field, value); } = Vector2.one;

    private protected override void Shape(in Stretch by)
    {
        pieces.Clear();
        var right = by.Apply(new Vector2(size.x / 2, 0));
        var top = by.Apply(new Vector2(0, size.y / 2));
        // Counterclockwise from the lower left: size (2, 1) without scaling gives (-1, -0.5), (1,
        // -0.5), (1, 0.5), (-1, 0.5).
        AddPiece([(-right - top).ToPoint(), (right - top).ToPoint(), (right + top).ToPoint(), (top - right).ToPoint()]);
    }
}
