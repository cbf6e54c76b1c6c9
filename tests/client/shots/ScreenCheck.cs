namespace ClientTests;

/// <summary>Looks over what is on the screen now for texts that don't fit and for controls that nobody answers.</summary>
internal static class ScreenCheck
{
    internal static IEnumerable<string> Run() =>
        ScreenPath.everything.Where(each => each.activeInHierarchy).SelectMany(each => each.components).Select(Mistake).OfType<string>();

    private static string? Mistake(Component component) => component switch
    {
        Text text when IsSeen(text) && text.layout.overflows =>
            $"{text.sceneObject.path}: \"{text.text}\" doesn't fit into {text.uiRect.width:0} x {text.uiRect.height:0}",
        Control { sends: not "" } control when !IsAnswered(control) => $"{control.sceneObject.path}: nobody answers \"{control.sends}\"",
        _ => null,
    };

    // What the player types moves through its field.
    private static bool IsSeen(Text text) =>
        text.Living() is { enabled: true, text: not "", color.a: > 0 } && CanvasGroup.AlphaOf(text.sceneObject) > 0
        && text.sceneObject.GetInParents<InputField>()?.view != text;

    private static bool IsAnswered(Control control) =>
        control.to == null ? control.sceneObject.FindTaker(control.sends) != null : control.to.FindTaker(control.sends) == control.to;
}
