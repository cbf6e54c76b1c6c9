namespace Game;

/// <summary>Base of the buttons of the guide bar, which fade in and take no room while they aren't used.</summary>
public abstract class GuideButton : LabelButton
{
    [Authored] public Text textLabel = null!;
    [Authored] public Image? imageLight;

    public bool shown { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        cg.alpha = 0;
    }

    private protected void Appear(string label, Func<ToDoTipsType>? onCheckToDo, float time, float delay)
    {
        // The button may have meant something else a moment ago, such as "Close" before "Back".
        DoubleClick.Renew(sceneObject);
        sceneObject.SetActive(true);
        Name(label, onCheckToDo);
        textLabel.text = KestLocalization.GetUI("PageGuideLabel", label);
        cg.alpha = 0;
        FadeTo(1, time, delay);
        shown = true;
    }

    public virtual void Hide(float time, float delay)
    {
        shown = false;
        Unname();
        Tweens.Kill(this);
        if (time == 0) sceneObject.SetActive(false);
        else FadeTo(0, time, delay).OnDone(() => sceneObject.SetActive(false));
    }
}
