/*
 * A click finds the current unit in the order and asks the hub for its neighbour; the hub's event
 * then sets which buttons can be pressed.
 */
namespace Game;

/// <summary>Two buttons that step through the player's custom units, and keep the layer.</summary>
public abstract class UnitSelect<THub> : KestSceneLoadBehaviour where THub : UnitHub<THub>
{
    [Authored] public Button buttonNext = null!, buttonPrev = null!;

    /// <summary>The ids of the units.</summary>
    protected abstract List<int> order { get; }

    protected virtual bool isBusy => false;

    private int place => order.IndexOf(UnitHub<THub>.curUnitId);

    public override void SceneInit() => UnitHub<THub>.onUnitChange += OnUnitChange;

    /// <summary>
    /// Of three units, place 0 turns off only the previous button and place 2 only the next one.
    /// </summary>
    public virtual void OnUnitChange(int unitId) =>
        (buttonPrev.interactable, buttonNext.interactable) = (place != 0, place + 1 != order.Count);

    public void OnClickPrev() => Step(-1);

    public void OnClickNext() => Step(1);

    protected override void OnCreate()
    {
        buttonPrev.clicked.Add(OnClickPrev);
        buttonNext.clicked.Add(OnClickNext);
    }

    private void Step(int way)
    {
        var next = place + way;
        // The range test alone isn't enough: for a unit missing from the order, place is -1 and a
        // step forward would reach index 0.
        if (isBusy || place < 0 || next < 0 || next >= order.Count) return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        UnitHub<THub>.UnitChange(order[next], UnitHub<THub>.curSlotLayer);
    }
}
