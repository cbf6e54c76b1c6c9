/*
 * Forwards the pointer and selection events that reach its object to delegate fields which callers
 * fill in, passing on the scene object and not the event data.
 */
namespace Game;

/// <summary>Hands the pointer events of an object to scripts.</summary>
public sealed class EventTriggerListener
    : Component, IPointerClick, IPointerDown, IPointerEnter, IPointerExit, IPointerUp, ISelect, IUpdateSelected
{
    public delegate void VoidDelegate(SceneObject go);

    public VoidDelegate? onClick, onDown, onEnter, onExit, onUp, onSelect, onUpdateSelect;

    /// <summary>
    /// Adds the listener on first use and hands back the same one later, so callers share its
    /// fields: += adds a handler, while = drops those of others.
    /// </summary>
    public static EventTriggerListener Get(SceneObject go) => go.GetOrAdd<EventTriggerListener>();
    public static EventTriggerListener Get(Component component) => Get(component.sceneObject);

    public void OnPointerClick(PointerEvent e) => onClick?.Invoke(sceneObject);
    public void OnPointerDown(PointerEvent e) => onDown?.Invoke(sceneObject);
    public void OnPointerEnter(PointerEvent e) => onEnter?.Invoke(sceneObject);
    public void OnPointerExit(PointerEvent e) => onExit?.Invoke(sceneObject);
    public void OnPointerUp(PointerEvent e) => onUp?.Invoke(sceneObject);
    public void OnSelect() => onSelect?.Invoke(sceneObject);
    public void OnUpdateSelected() => onUpdateSelect?.Invoke(sceneObject);
}
