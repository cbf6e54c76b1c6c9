namespace Game;

/// <summary>Lists all the player's cruise fleets, also those that are still locked.</summary>
public sealed class QXCruiseFleetMainListPanel : Component
{
    [Authored] public SceneObject mainPanel = null!;

    /// <summary>In the order of the fleets; without any it takes those below it.</summary>
    [Authored] public QXCruiseFleetMainGridPanel[] grids = [];

    private bool _shown = true;

    public void Init()
    {
        if (grids.Length == 0) grids = [.. sceneObject.GetAllInChildren<QXCruiseFleetMainGridPanel>()];
        foreach (var (i, row) in grids.Index()) row.Init(i + 1, QXWorldData.player, this);
    }

    public void Show(float time)
    {
        if (_shown) return;
        _shown = true;
        sceneObject.SetActive(true);
        SteppedSlide.In(this, mainPanel, time);
    }

    public void Hide(float time)
    {
        if (!_shown) return;
        _shown = false;
        SteppedSlide.Out(this, mainPanel, time);
    }

    /// <summary>Folds the rows; true when one was unfolded.</summary>
    public bool MinAll(QXCruiseFleetMainGridPanel? but) => grids.Count(row => row != but && row.Min()) > 0;
}
