/*
 * Opens a menu through the window manager. ShowPopupMenu fetches the window, empties its root
 * list, lets the caller's callback fill it, and then shows it at the screen point. The callback
 * works on what OnCreate prepares: rootList and the button template, which the list reaches
 * through its link back to this menu.
 */
using Game;

namespace KestUI.PopupMenu;

/// <summary>A list of entries that opens at a point of the screen, and that its caller fills each time.</summary>
public class KestPopupMenu : KestModalDialogPopup
{
    [Authored] public string prefabPath = "GUI/PopupMenu";
    [Authored] public string itemListPrefabName = "PopupMenuItemList";
    [Authored] public string buttonPrefabName = "PopupMenuDefaultButton";
    [Authored] public SceneObject? prefabItemList;
    [Authored] public SceneObject? prefabDefaulButton;
    [Authored] public KestPopupMenuList? rootList;

    /// <summary>A touch outside also closes the pop-ups below.</summary>
    public bool closeAllPopup;

    public static KestPopupMenu ShowPopupMenu(Vector2 screenPoint, Action<KestPopupMenuList> onCreateMenu, bool closeAllPopup)
    {
        var menu = (KestPopupMenu)KestModalDialogManager.ShowWindow("MessageBoxPopupMenu")!;
        menu.closeAllPopup = closeAllPopup;
        // A window that is used again would otherwise keep its earlier entries beside the new
        // ones.
        menu.rootList!.Clear();
        onCreateMenu(menu.rootList);
        menu.Show(screenPoint, KestPopupWindowHelper.IsUpperOrLower(screenPoint));
        return menu;
    }

    public static void HideAllPopup() => KestModalDialogManager.instance.Living()?.ExitAllPopup();

    protected override void OnCreate()
    {
        base.OnCreate();
        if (prefabItemList == null) prefabItemList = Template(itemListPrefabName);
        if (prefabItemList == null)
        {
            // On this path Init, the button template and mainPanel are all skipped.
            KestLog.MError(nameof(KestPopupMenu), "prefabItemList == null");
            return;
        }
        if (rootList == null) rootList = SceneObject.Instantiate(prefabItemList, sceneObject).Get<KestPopupMenuList>()!;
        // Has to come before any AddButton, which reads the button template through this link.
        rootList.Init(this);
        if (prefabDefaulButton == null) prefabDefaulButton = Template(buttonPrefabName);
        mainPanel = rootList.sceneObject;
    }

    private SceneObject? Template(string file) => KestResourceManager.instance!.LoadAsset_SceneObject(prefabPath, file);

    public override void ExitPopup()
    {
        if (closeAllPopup) base.ExitPopup();
        else Exit();
    }
}
