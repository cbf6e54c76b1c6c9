using KestUI;
using KestUI.PopupMenu;

namespace Game;

/// <summary>Base of the operations that open a menu of further ones.</summary>
public abstract class PartOperationMenu(string name, OperButtonInfo[] buttonInfos) : PartOperation(name)
{
    public readonly OperButtonInfo[] buttonInfos = buttonInfos;
    public KestPopupMenu? popupMenu;

    public static void HideMoreList() => KestPopupMenu.HideAllPopup();

    /// <summary>Lets the buttons of the open menu look again.</summary>
    public void UpdateState() =>
        popupMenu.Living()?.rootList!.ForEachWithViewContent(entry => entry.Get<PartInfoOperButton>()?.UpdateState());

    protected void Open(KestButton button, PartInfoPanel panel)
    {
        var corner = KestPopupWindowHelper.GetPopupScreenPoint(button.sceneObject.uiRect!, new Vector2(-1, 1), 0);
        popupMenu = KestPopupMenu.ShowPopupMenu(corner, list => Fill(list, panel), closeAllPopup: false);
    }

    private void Fill(KestPopupMenuList list, PartInfoPanel panel)
    {
        foreach (var info in buttonInfos)
        {
            var file = info.needTips ? "PopupMenuPartOperTipsButton" : "PopupMenuPartOperButton";
            var template = KestResourceManager.instance!.LoadAsset_SceneObject("GUI/PopupMenu", file)!;
            var entry = list.AddItem(template, info.name, "", null).Get<PartInfoOperButton>()!;
            entry.Show(panel, info);
            entry.AddAdditionalListener(_ => list.menu!.ExitPopup());
        }
    }
}

/// <summary>Leads to the operations for which the row of a part's panel has no room.</summary>
public class PartInfoOperButtonInfoMore(PartInfoPanel panelInfoPanel, OperButtonInfo[] buttonInfos) : PartOperationMenu("More", buttonInfos)
{
    protected override void Run(PartInfoOperButton button, Part part) => Open(button, panelInfoPanel);
}

/// <summary>Leads to the three groups in which a part can be locked.</summary>
public class PartInfoOperButtonInfoLockEntry(Action<KestButton>? onClickPost)
    : PartOperationMenu("LockEntry", [.. Enumerable.Range(1, 3).Select(group => new PartInfoOperButtonInfoLockEx(group, onClickPost))])
{
    protected override void Run(PartInfoOperButton button, Part part) => Open(button, button.panelPartInfo);
}
