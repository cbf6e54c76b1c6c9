namespace ClientTests;

/// <summary>A paged grid whose cells show the numbers of their items.</summary>
internal sealed class NumberGrid : KestPageGridView
{
    /// <summary>Puts one with ten cells a page on a copy of the part PageGrid.</summary>
    internal static NumberGrid On(SceneObject part)
    {
        part.SetActive(false);
        var grid = part.Add<NumberGrid>();
        grid.itemButtonType = Assets.Load<SceneObject>("GUI/Part/ItemCell")!;
        grid.itemCountPerPage = 10;
        grid.viewContent = [part.FindDeep("PanelA")!.uiRect!, part.FindDeep("PanelB")!.uiRect!];
        grid.buttonPrevPage = part.Find("Prev")!.Get<Button>()!;
        grid.buttonNextPage = part.Find("Next")!.Get<Button>()!;
        grid.textPageState = part.Find("Page")!.Get<Text>()!;
        part.SetActive(true);
        return grid;
    }

    protected override void OnItemShow(int index, SceneObject item) => item.Find("Count")!.Get<Text>()!.text = $"{index}";
}
