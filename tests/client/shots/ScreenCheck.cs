namespace ClientTests;

/// <summary>Looks over what is on the screen now for texts that don't fit, missing pictures, and controls that nobody answers.</summary>
internal static class ScreenCheck
{
    internal static IEnumerable<string> Run() =>
        ScreenPath.everything.Where(each => each.activeInHierarchy).SelectMany(each => each.components).Select(Mistake).OfType<string>();

    private static string? Mistake(Component component) => component switch
    {
        Text { text: not "" } text when IsSeen(text) && !IsTyped(text) && text.layout.overflows =>
            $"{text.sceneObject.path}: \"{text.text}\" doesn't fit into {text.uiRect.width:0} x {text.uiRect.height:0}",
        Image { keepsAspect: true } image when image.sprite == null && IsSeen(image) && HasPlace(image) =>
            $"{image.sceneObject.path}: has no picture",
        Control { sends: not "" } control when !IsAnswered(control) => $"{control.sceneObject.path}: nobody answers \"{control.sends}\"",
        _ => null,
    };

    private static bool IsSeen(Graphic graphic) =>
        graphic.Living() is { enabled: true, color.a: > 0 } && CanvasGroup.AlphaOf(graphic.sceneObject) > 0;

    // What a list has scrolled away comes back; other things off the screen wait there until they have a picture.
    private static bool HasPlace(Image image) =>
        image.uiRect.rect is { width: > 0, height: > 0 }
        && (image.sceneObject.GetInParents<ScrollView>() is not null || image.uiRect.IsVisibleFrom(null));

    // What the player types moves through its field.
    private static bool IsTyped(Text text) => text.sceneObject.GetInParents<InputField>()?.view == text;

    private static bool IsAnswered(Control control) =>
        control.to == null ? control.sceneObject.FindTaker(control.sends) != null : control.to.FindTaker(control.sends) == control.to;
}
