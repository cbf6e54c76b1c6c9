/*
 * Flips the stored option on a click and draws the highlight from it, also in OnEnable, so a
 * change made while the button was disabled shows.
 */
namespace Game;

/// <summary>Shows or hides the bars over the units.</summary>
public sealed class QX2BattleShowHpBarButton : OptionButton
{
    [Authored] public Image highlight = null!;

    protected override void OnEnable() => Refresh();

    public override void OnClick()
    {
        base.OnClick();
        QXOption.battleShowHpBar.value = !QXOption.battleShowHpBar;
        Refresh();
    }

    private void Refresh() => highlight.sceneObject.SetActive(QXOption.battleShowHpBar);
}
