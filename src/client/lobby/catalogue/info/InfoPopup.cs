namespace Game;

/// <summary>Opens the small windows that tell of a unit, a skill or a part beside its card.</summary>
public static class InfoPopup
{
    public const string unit = "PopupUnitInfoWindow";
    public const string skill = "PopupSkillInfoWindow";
    public const string customUnit = "PopupCustomUnitInfoWindow";
    public const string part = "PopupPartInfoWindow";

    public static bool IsAnyOpen(params string[] windows) => windows.Any(KestModalDialogManager.IsWindowInShown);

    /// <summary>Returns the window's main panel.</summary>
    /// <param name="owner">Becomes the id by which the window is closed.</param>
    /// <param name="hangs">It hangs from the point; else it stands on it.</param>
    public static SceneObject? Open(Component owner, string window, Vector2 point, bool hangs) =>
        KestModalDialogManager.ShowWindow(window)?.SetId(owner) is KestModalDialogPopup popup ? popup.Show(point, hangs) : null;

    /// <summary>Opens it below an element in the upper half of the screen, and above one in the lower half.</summary>
    /// <param name="element">Without one the owner.</param>
    public static SceneObject? OpenBeside(Component owner, string window, Component? element = null)
    {
        var rect = (element.Living() ?? owner).sceneObject.uiRect!;
        var point = KestPopupWindowHelper.GetPopupScreenPointAutoUpperOrLower(out var upper, rect, 1, 0);
        return Open(owner, window, point, upper);
    }
}
