/*
 * Lines children up along mainAxis, which the subclass names, and fits each to the room across it.
 * Wish adds up how much room the children ask for, and Arrange divides the room that rect really
 * has. Both read each child through WishOf, so measuring and placing obey the same flags. Children
 * are only changed in Place.
 */
namespace Orrery;

/// <summary>What rows and columns have in common.</summary>
public abstract class LineLayout : LayoutGroup
{
    [Authored] public float spacing { get; set => Set(ref field, value); }

    /// <summary>Gives the children the width that they want; else each keeps its own.</summary>
    [Authored] public bool setsWidth { get; set => Set(ref field, value); }

    [Authored] public bool setsHeight { get; set => Set(ref field, value); }

    /// <summary>Shares the width that is left over among the children.</summary>
    [Authored] public bool expandsWidth { get; set => Set(ref field, value); }

    /// <summary>
    /// Without setsHeight the children keep their height: along the main axis only their slots
    /// grow, and across it nothing changes.
    /// </summary>
    [Authored] public bool expandsHeight { get; set => Set(ref field, value); }

    /// <summary>The axis along which the children stand one after the other.</summary>
    internal abstract int mainAxis { get; }

    private bool Sets(int axis) => axis == 0 ? setsWidth : setsHeight;
    private bool Expands(int axis) => axis == 0 ? expandsWidth : expandsHeight;

    /// <summary>
    /// On an axis that isn't set, least and preferred are both the child's present size, so it
    /// can't be squeezed. Expanding raises a flexible weight of 0 to 1 but leaves a 3 at 3.
    /// </summary>
    private LayoutWish WishOf(UIRect child, int axis)
    {
        var own = Sets(axis) ? default : child.size.Along(axis);
        var wish = Sets(axis) ? LayoutWish.Of(child, axis) : new LayoutWish(own, own, 0);
        return Expands(axis) ? wish with { flexible = Math.Max(1, wish.flexible) } : wish;
    }

    internal override LayoutWish Wish(UIRect rect, int axis)
    {
        using var children = Scratch<UIRect>.Rent();
        GetChildren(rect, children.list);
        var (padding, gaps) = (Padding(axis), GapsOf(children.list.Count));
        var all = axis == mainAxis ? Sum(children.list, axis) : Largest(children.list, axis);
        var fixedPart = axis == mainAxis ? padding + gaps : padding;
        return new LayoutWish(all.min + fixedPart, all.preferred + fixedPart, all.flexible);
    }

    internal override void Arrange(UIRect rect, int axis)
    {
        using var children = Scratch<UIRect>.Rent();
        GetChildren(rect, children.list);
        var room = rect.size.Along(axis) - Padding(axis);
        if (axis == mainAxis) ArrangeAlong(children.list, axis, room - GapsOf(children.list.Count));
        else ArrangeAcross(children.list, axis, room);
    }

    /// <summary>
    /// Two children with a least size of 20 each that want 100 and 60, in a room of 100, get a
    /// squeeze of (100 - 40) / (160 - 40) = 0.5, and so lengths of 60 and 40. In a room below 40
    /// they stay at 20 and stick out.
    /// </summary>
    private void ArrangeAlong(List<UIRect> children, int axis, float room)
    {
        var all = Sum(children, axis);
        var free = Math.Max(0, room - all.preferred);
        // Too little room is taken from what the children want beyond their least.
        var squeeze = all.preferred > room && all.preferred > all.min ? Math.Clamp((room - all.min) / (all.preferred - all.min), 0, 1) : 1;
        // Room left over goes either before the first child, by alignment, or into the slots, by
        // weight.
        var at = PaddingBefore(axis) + (all.flexible > 0 ? 0 : free * Alignment(axis));
        foreach (var child in children)
        {
            var wish = WishOf(child, axis);
            var length = wish.min + (wish.preferred - wish.min) * squeeze;
            var slot = length + (all.flexible > 0 ? free * wish.flexible / all.flexible : 0);
            Place(child, axis, at, slot, Sets(axis) ? slot : length);
            at += slot + spacing;
        }
    }

    private void ArrangeAcross(List<UIRect> children, int axis, float room)
    {
        foreach (var child in children)
        {
            var wish = WishOf(child, axis);
            var most = wish.flexible > 0 ? float.PositiveInfinity : wish.preferred;
            // A flexible child fills the room, another stops at what it prefers. Math.Clamp throws
            // if its lower bound is above the upper, so no wish may prefer less than its least.
            var length = Sets(axis) ? Math.Clamp(room, wish.min, most) : wish.preferred;
            Place(child, axis, PaddingBefore(axis), room, length);
        }
    }

    private void Place(UIRect child, int axis, float start, float slot, float length) =>
        child.Drive(axis, start + (slot - length) * Alignment(axis), length);

    /// <summary>
    /// Without children this is 0, not minus one gap.
    /// </summary>
    private float GapsOf(int count) => spacing * Math.Max(0, count - 1);

    private LayoutWish Sum(List<UIRect> children, int axis)
    {
        var sum = default(LayoutWish);
        foreach (var child in children)
        {
            var wish = WishOf(child, axis);
            sum = new LayoutWish(sum.min + wish.min, sum.preferred + wish.preferred, sum.flexible + wish.flexible);
        }
        return sum;
    }

    /// <summary>
    /// Each figure is the largest by itself, so min and preferred may come from different children.
    /// </summary>
    private LayoutWish Largest(List<UIRect> children, int axis)
    {
        var most = default(LayoutWish);
        foreach (var child in children)
        {
            var wish = WishOf(child, axis);
            most = new LayoutWish(
                Math.Max(most.min, wish.min), Math.Max(most.preferred, wish.preferred), Math.Max(most.flexible, wish.flexible));
        }
        return most;
    }
}
