namespace Game;

/// <summary>A control that follows the arranging of a fleet while it is seen.</summary>
public abstract class FleetWidget : Component
{
    private const float refusalHeight = -1.25f;

    /// <summary>The editors of other fleets have subclasses that name another one.</summary>
    protected virtual FleetArrangement arrangement => QX2FleetUIEvent.arrangement;

    protected override void OnEnable()
    {
        arrangement.onItemTypeChange += OnItemTypeChange;
        arrangement.onUnitFilterChange += OnUnitFilterChange;
        arrangement.onBeginDrag += OnBeginDrag;
        arrangement.onEndDrag += OnEndDrag;
    }

    protected override void OnDisable()
    {
        arrangement.onItemTypeChange -= OnItemTypeChange;
        arrangement.onUnitFilterChange -= OnUnitFilterChange;
        arrangement.onBeginDrag -= OnBeginDrag;
        arrangement.onEndDrag -= OnEndDrag;
    }

    /// <summary>Tells below an element why something is refused; false when there is no such reason.</summary>
    public static bool Refuses(string? reason, Component element, QXAudio sound)
    {
        if (string.IsNullOrEmpty(reason)) return false;
        QXUIUtils.ShowText(reason, element.sceneObject.uiRect, refusalHeight);
        Play(sound);
        return true;
    }

    protected virtual void OnItemTypeChange(GenericType type) { }

    protected virtual void OnUnitFilterChange(FleetUnitFilter filter) { }

    protected virtual void OnBeginDrag(QX2GenericSource source) { }

    protected virtual void OnEndDrag(QX2GenericSource source) { }

    protected static void Play(QXAudio sound) => QXAudioPlayer.PlayOneShot(sound);
}
