namespace Game;

/// <summary>Dims the text and the light of a button while it takes no clicks.</summary>
public sealed class QXButtonState : Component
{
    private static readonly Color dimLight = new(0.63f, 0.9f, 0.63f, 0.9f);
    private static readonly Color dimming = new(0.7f, 0.7f, 0.7f, 0.7f);

    [Authored] public Image light = null!;

    private Button button = null!;
    private Text text = null!;
    private QXBreathLight? breath;
    private Color textColor, lightColor;

    protected override void OnCreate()
    {
        button = sceneObject.Get<Button>()!;
        text = sceneObject.children[0].Get<Text>()!;
        breath = light.sceneObject.Get<QXBreathLight>();
        (textColor, lightColor) = (text.color, light.color);
    }

    protected override void OnStep()
    {
        text.color = button.interactable ? textColor : textColor * dimming;
        light.color = button.interactable ? lightColor : dimLight;
        if (breath != null) breath.enabled = button.interactable;
    }
}

/// <summary>Holds the numbers of a light's breath; it moves nothing itself.</summary>
public sealed class QXBreathLight : Component
{
    [Authored] public float circle = 3;
    [Authored] public float min = 0.5f;
    [Authored] public float max = 0.8f;
}
