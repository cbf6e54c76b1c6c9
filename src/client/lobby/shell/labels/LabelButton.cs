namespace Game;

/// <summary>Base of the small buttons that the lobby keeps ready and that pages fill with a name, an icon and a to-do marker.</summary>
public abstract class LabelButton : Component
{
    private const string unusedName = "LabelButton";

    [Authored] public Image imageIcon = null!;
    [Authored] public ToDoTipsPoint? todoTipsPoint;

    private protected CanvasGroup cg => sceneObject.GetOrAdd<CanvasGroup>();
    private protected Button button => sceneObject.GetOrAdd<Button>();

    /// <summary>Whether the tutorial refuses the button; it tells the player so.</summary>
    private protected bool isLocked => GlobalTutorial.TestWindowDisable(name, sceneObject.uiRect!);

    protected override void OnCreate()
    {
        button.clicked.Add(OnClick);
        Unname();
    }

    private protected abstract void OnClick();

    private protected void Name(string label, Func<ToDoTipsType>? onCheckToDo)
    {
        sceneObject.name = label;
        imageIcon.sprite = IconCacheManager.GetIcon("GUI/UIIcon", $"PageGuideLabelIcon/{label}");
        imageIcon.enabled = imageIcon.sprite != null;
        todoTipsPoint.Living()?.Show(onCheckToDo);
    }

    private protected void Unname() => sceneObject.name = unusedName;

    private protected Tween FadeTo(float alpha, float time, float delay)
    {
        Tweens.Kill(this);
        return Tweens.Fade(cg, alpha, time).Delay(delay).Unscaled().Id(this);
    }
}
