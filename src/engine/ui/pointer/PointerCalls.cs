/*
 * Gives PointerEvents.Pass a typed delegate for each event interface, so that handing out an event
 * needs no lookup of its own.
 */
namespace Orrery;

/// <summary>Calls the method that belongs to a pointer interface.</summary>
internal static class PointerCalls<T> where T : class, IPointerTarget
{
    /// <summary>
    /// Fetched once per T, when this class is first used. That throws for an interface without an
    /// entry in the table, so a new one needs its line there.
    /// </summary>
    internal static readonly Action<T, PointerEvent> call = (Action<T, PointerEvent>)PointerCalls.all[typeof(T)];
}

internal static class PointerCalls
{
    /// <summary>
    /// The written parameter types make each lambda an Action of its interface and PointerEvent, on
    /// which the cast above relies.
    /// </summary>
    internal static readonly Dictionary<Type, Delegate> all = new()
    {
        [typeof(IPointerDown)] = (IPointerDown x, PointerEvent e) => x.OnPointerDown(e),
        [typeof(IPointerUp)] = (IPointerUp x, PointerEvent e) => x.OnPointerUp(e),
        [typeof(IPointerClick)] = (IPointerClick x, PointerEvent e) => x.OnPointerClick(e),
        [typeof(IBeginDrag)] = (IBeginDrag x, PointerEvent e) => x.OnBeginDrag(e),
        [typeof(IDrag)] = (IDrag x, PointerEvent e) => x.OnDrag(e),
        [typeof(IEndDrag)] = (IEndDrag x, PointerEvent e) => x.OnEndDrag(e),
        [typeof(IDrop)] = (IDrop x, PointerEvent e) => x.OnDrop(e),
        [typeof(IPointerEnter)] = (IPointerEnter x, PointerEvent e) => x.OnPointerEnter(e),
        [typeof(IPointerExit)] = (IPointerExit x, PointerEvent e) => x.OnPointerExit(e),
        [typeof(IScroll)] = (IScroll x, PointerEvent e) => x.OnScroll(e),
    };
}
