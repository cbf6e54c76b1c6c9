/*
 * A click flips the shared option and then draws the light from it; enabling draws it again, so a
 * change made elsewhere shows when the button reappears.
 */
namespace Game;

/// <summary>Switches whether stat points are spent ten at a time.</summary>
public class QXUnitEditorSPAdd10 : Component
{
    [Authored] public Image imageLight = null!;

    public void OnClick()
    {
        QXOption.customUnitStatPointAdd10.value = !QXOption.customUnitStatPointAdd10.value;
        ShowChoice();
    }

    protected override void OnCreate() => sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);

    protected override void OnEnable() => ShowChoice();

    private void ShowChoice() => imageLight.enabled = QXOption.customUnitStatPointAdd10.value;
}
