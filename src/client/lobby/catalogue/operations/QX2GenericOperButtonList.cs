namespace Game;

/// <summary>The operation buttons of an info panel; the first operation stands last.</summary>
public class QX2GenericOperButtonList : Component
{
    [Authored] public SceneObject prefabButton = null!;

    // The shared pool goes by names and each button is named after its operation, so the row keeps its buttons itself.
    private readonly List<QX2GenericOperButton> buttons = [];

    protected override void OnCreate() => sceneObject.DestroyChildren();

    public void Show(QX2GenericInfoMainPanel panel, OperButtonInfo[]? infos)
    {
        infos ??= [];
        foreach (var button in buttons) button.sceneObject.SetActive(false);
        while (buttons.Count < infos.Length) buttons.Add(SceneObject.Instantiate(prefabButton, sceneObject).Get<QX2GenericOperButton>()!);
        foreach (var (button, info) in buttons.Zip(Enumerable.Reverse(infos)))
        {
            button.sceneObject.SetActive(true);
            button.Show(panel, info);
        }
    }
}
