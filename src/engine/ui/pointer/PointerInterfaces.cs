namespace Orrery;

/// <summary>
/// What all takers of pointer events have in common; colliders in the world count only with one on or above their object.
/// </summary>
public interface IPointerTarget;

/// <summary>Takes the press of a finger or of the mouse.</summary>
public interface IPointerDown : IPointerTarget { void OnPointerDown(PointerEvent e); }

/// <summary>Takes the release; it goes to the object that took the press, wherever the pointer is by then.</summary>
public interface IPointerUp : IPointerTarget { void OnPointerUp(PointerEvent e); }

/// <summary>Takes a press and release on the same object.</summary>
public interface IPointerClick : IPointerTarget { void OnPointerClick(PointerEvent e); }

/// <summary>Takes the beginning of a drag, once the pointer has moved far enough.</summary>
public interface IBeginDrag : IPointerTarget { void OnBeginDrag(PointerEvent e); }

/// <summary>Takes each movement of a drag, outside its object too; only an object with this interface can be dragged.</summary>
public interface IDrag : IPointerTarget { void OnDrag(PointerEvent e); }

/// <summary>Takes the end of a drag, after the drop.</summary>
public interface IEndDrag : IPointerTarget { void OnEndDrag(PointerEvent e); }

/// <summary>Takes what is dropped on it.</summary>
public interface IDrop : IPointerTarget { void OnDrop(PointerEvent e); }

/// <summary>Learns that the pointer is above it or above something below it in the tree.</summary>
public interface IPointerEnter : IPointerTarget { void OnPointerEnter(PointerEvent e); }

/// <summary>Learns that the pointer has left it.</summary>
public interface IPointerExit : IPointerTarget { void OnPointerExit(PointerEvent e); }

/// <summary>Takes the turns of the mouse wheel.</summary>
public interface IScroll : IPointerTarget { void OnScroll(PointerEvent e); }

/// <summary>Learns that it became the selected object.</summary>
public interface ISelect { void OnSelect(); }

/// <summary>Learns that it is no longer the selected object.</summary>
public interface IDeselect { void OnDeselect(); }

/// <summary>Is called in every frame while it is the selected object.</summary>
public interface IUpdateSelected { void OnUpdateSelected(); }
