namespace Game;

/// <summary>Stand-in: what the cells of goods ask of the part screens, until those exist.</summary>
internal static class PartWindows
{
    /// <summary>To be the part's pop-up, with the lock button for a part that the player holds.</summary>
    internal static void ShowPart(DataPart part, UIRect beside) =>
        KestPopupFixWidthWindow.ShowMsg(part.nameText, KestPopupWindowHelper.GetPopupScreenPoint(beside, new Vector2(0, 1.1f), 0));

    /// <summary>To be the same pop-up without buttons and with the flag MainframeInfo.</summary>
    internal static void ShowHull(DataPart hull, UIRect beside) => ShowPart(hull, beside);

    /// <summary>To be "MessageBoxPartWarehouseSelect" with the filter and without the bar of filters.</summary>
    internal static void Select(PartFilter filter, Action<DataPart> onSelected)
    {
        if (filter.Get().FirstOrDefault() is { } first) onSelected(first);
    }
}
