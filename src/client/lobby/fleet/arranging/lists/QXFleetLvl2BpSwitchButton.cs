/*
 * Flips a shared option and shows the choice on its own icon and text. It reads the option anew
 * when enabled and after each click, and goes out of sight while the kind is CustomUnit.
 */
namespace Game;

/// <summary>Has all cards show their levels or their blueprints.</summary>
public class QXFleetLvl2BpSwitchButton : FleetWidget
{
    [Authored] public Image imageIcon = null!;
    [Authored] public Sprite spriteBlueprint = null!;
    [Authored] public Sprite spriteLevel = null!;
    [Authored] public Text textContent = null!;

    protected override void OnCreate() => sceneObject.Get<Button>()!.clicked.Add(OnClick);

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowChoice();
    }

    public void OnClick()
    {
        QXOption.fleetShowLevelOrBlueprint.value = !QXOption.fleetShowLevelOrBlueprint.value;
        ShowChoice();
    }

    // Switched off, it wouldn't hear of the next kind.
    protected override void OnItemTypeChange(GenericType type)
    {
        var group = sceneObject.GetOrAdd<CanvasGroup>();
        // CustomUnit gives alpha 0 and lets the pointer through to what lies behind; other kinds
        // give alpha 1.
        group.blocksPointer = type != GenericType.CustomUnit;
        group.alpha = group.blocksPointer ? 1 : 0;
    }

    private void ShowChoice()
    {
        var showsLevel = QXOption.fleetShowLevelOrBlueprint.value;
        imageIcon.sprite = showsLevel ? spriteLevel : spriteBlueprint;
        // Until the localization is ready the text keeps what it had, and only the sprite follows
        // the option.
        if (KestLocalization.initializeAndNoError) textContent.text = KestLocalization.GetUI(showsLevel ? "ShowLevel" : "ShowBlueprint");
    }
}
