/*
 * Holds one place of the grid: two background images and a part cell that is created once and then
 * reused. Setting frameEnable says whether the place is in use, and ShowPartGrid hands out the
 * cell to be filled. The refresh methods pass on to the cell while it is active.
 */
namespace Game;

/// <summary>A place in the grid of the warehouse; it is faint while it has no part.</summary>
public class PartWarehouseGridFrame : Component
{
    private const float usedAlpha = 0.6f, emptyAlpha = 0.15f;

    [Authored] public SceneObject prefabButton = null!;

    public PartGridButton partGridButton = null!;
    public bool shown;

    private Image imageBottom = null!, imageFrame = null!;

    public bool frameEnable
    {
        set
        {
            // Remembers the last value set, as the property has no getter.
            shown = value;
            imageBottom.color = imageBottom.color.WithAlpha(value ? usedAlpha : emptyAlpha);
            imageFrame.color = imageFrame.color.WithAlpha(value ? usedAlpha : emptyAlpha);
            // Using the place just makes the cell opaque; activating it is left to ShowPartGrid.
            // An unused place hides its cell at once.
            if (value) partGridButton.cg.alpha = 1;
            else HidePartGrid();
        }
    }

    protected override void OnCreate()
    {
        (imageBottom, imageFrame) = (sceneObject.Get<Image>()!, sceneObject.children[0].Get<Image>()!);
        // The setter and the refresh methods rely on this cell and the images, so they can't be
        // used before creation.
        partGridButton = SceneObject.Instantiate(prefabButton, sceneObject).Get<PartGridButton>()!;
    }

    public PartGridButton ShowPartGrid()
    {
        partGridButton.sceneObject.SetActive(true);
        return partGridButton;
    }

    public void HidePartGrid() => partGridButton.Hide();

    public void Refresh()
    {
        // A hidden cell is skipped, as it may have no part to draw.
        if (partGridButton.sceneObject.activeSelf) partGridButton.Refresh();
    }

    public void RefreshSelect()
    {
        if (partGridButton.sceneObject.activeSelf) partGridButton.RefreshSelect();
    }
}
