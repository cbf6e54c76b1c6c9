/*
 * Widths must be final before heights are asked for, since the number of rows follows from the
 * columns that fit the rectangle's width. Wish tells the layout above the length, and Arrange then
 * drives each child to its cell.
 */
namespace Orrery;

/// <summary>Places the children in cells of one size, row by row.</summary>
public sealed class GridLayout : LayoutGroup
{
    [Authored] public Vector2 cellSize { get; set => Set(ref field, value); } = new(100, 100);
    [Authored] public Vector2 spacing { get; set => Set(ref field, value); }

    /// <summary>The number of columns; 0 takes as many as fit.</summary>
    [Authored] public int columns { get; set => Set(ref field, value); }

    internal override LayoutWish Wish(UIRect rect, int axis)
    {
        using var children = Scratch<UIRect>.Rent();
        GetChildren(rect, children.list);
        var count = children.list.Count;
        if (axis == 1) return Exactly(Length(1, RowsOf(count, ColumnsIn(rect))));
        // With free columns, one cell is the least and a nearly square grid preferred: 5 children
        // prefer 3 columns.
        return columns > 0
            ? Exactly(Length(0, columns))
            : new LayoutWish(Length(0, Math.Min(1, count)), Length(0, (int)MathF.Ceiling(MathF.Sqrt(count))), 0);
    }

    internal override void Arrange(UIRect rect, int axis)
    {
        using var children = Scratch<UIRect>.Rent();
        GetChildren(rect, children.list);
        var across = ColumnsIn(rect);
        var used = axis == 0 ? Math.Min(across, children.list.Count) : RowsOf(children.list.Count, across);
        // Aligns the block of used cells as a whole, so a short last row starts where the others
        // do.
        var start = PaddingBefore(axis) + (rect.size.Along(axis) - Length(axis, used)) * Alignment(axis);
        for (var i = 0; i < children.list.Count; i++)
        {
            var cell = axis == 0 ? i % across : i / across;
            children.list[i].Drive(axis, start + cell * (cellSize + spacing).Along(axis), cellSize.Along(axis));
        }
    }

    private int ColumnsIn(UIRect rect)
    {
        if (columns > 0) return columns;
        // Cells have one gap fewer than their number, hence the added spacing: without padding,
        // width 320, cells of 100 and gaps of 10 give 330 / 110 = 3 columns.
        var room = rect.width - Padding(0) + spacing.x;
        return Math.Max(1, (int)MathF.Floor(room / (cellSize.x + spacing.x) + 0.001f));
    }

    private static int RowsOf(int count, int across) => (count + across - 1) / across;

    private float Length(int axis, int cells) =>
        Padding(axis) + cells * cellSize.Along(axis) + Math.Max(0, cells - 1) * spacing.Along(axis);

    private static LayoutWish Exactly(float length) => new(length, length, 0);
}
