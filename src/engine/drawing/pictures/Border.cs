namespace Orrery;

/// <summary>Widths along the four sides of a rectangle.</summary>
public readonly record struct Border(float left, float bottom, float right, float top)
{
    public bool isEmpty => left == 0 && bottom == 0 && right == 0 && top == 0;
}
