namespace KestUI.PopupMenu;

/// <summary>An entry of a pop-up menu, with what its caller wants to know it by.</summary>
public class KestPopupMenuItem : Component
{
    public string itemName = "";
    public string remark = "";
    public object? data;
    public KestPopupMenuList? list;
}
