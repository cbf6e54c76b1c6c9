/*
 * Shows one standard unit in a pooled list cell: Init stores the entry and sets its pictures, then
 * Refresh writes whatever depends on ownership and blueprints. Refresh runs again after an unlock
 * and when the list is enabled, so it sets each text in every state and leaves nothing from an
 * earlier one. It needs the entry, so Init has to come first.
 */
namespace Game;

/// <summary>The cell of a standard unit, owned or not.</summary>
public class QXFleetViewSimpleUnitGridPanel : CatalogueCard
{
    [Authored] public Button simpleUnitEditEnter = null!;
    [Authored] public Button descButton = null!;
    [Authored] public Image icon = null!;
    [Authored] public Image iconGlow = null!;
    [Authored] public Image subMarkIcon = null!;
    [Authored] public Text unitName = null!;
    [Authored] public Text unitLevel = null!;
    [Authored] public Text unitScore = null!;
    [Authored] public Text locked = null!;
    [Authored] public Text blueprint = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        simpleUnitEditEnter.clicked.Add(OnClickUnitEdit);
        descButton.clicked.Add(OnClickDescShow);
    }

    public void Init(QX2GenericSource source)
    {
        this.source = source;
        icon.sprite = IconCacheManager.UnitIcon(source.name);
        subMarkIcon.sprite = InfoPicture.CategoryIcon(source.positionCategory);
        // A category without an icon switches the image off, and the next entry with one switches
        // it on again.
        subMarkIcon.enabled = subMarkIcon.sprite != null;
        Refresh();
    }

    public override void Refresh()
    {
        // Ownership decides the texts: an owned unit shows plain name, level and score. One that
        // is not owned shows its name and a label, yellow if it can be unlocked and grey if not.
        var (isOwned, isReady) = (source!.isInFleet, source.isReadyForUnlock);
        iconGlow.sceneObject.SetActive(isOwned || isReady); // First, since only active widgets take the new entry's colour.
        base.Refresh();
        unitName.text = isOwned ? source.unitAgentNameText : Marked(source.unitAgentNameText);
        unitLevel.text = isOwned ? $"{source.level}" : "";
        unitScore.text = isOwned ? $"{KestLocalization.GetUI("Score")}:{source.score}" : "";
        locked.text = isOwned ? "" : Marked(KestLocalization.GetUI(isReady ? "Unlock" : "Locked"));
        blueprint.text = $"{KestLocalization.Get("Default", "Blueprint")}:{source.blueprintCount}";

        string Marked(string text) => $"<color={(isReady ? "yellow" : "grey")}>{text}</color>";
    }

    public void OnClickDescShow() => BookMainPanel.Open(KestLocalization.Core, "UnitDesc", source!.genericName);

    public void OnClickUnitEdit()
    {
        // The sound is played for a secret entry too, though no window opens for it.
        Play(QXAudio.UIButtonClick);
        if (!isSecret)
            OpenOwnWindow(KestPopupWindowHelper.GetPopupScreenPointAutoUpperOrLower(out _, sceneObject.uiRect!, 1, 0), hangs: true);
    }

    protected override void OnUnlocked() => Refresh();

    protected override void OpenDriverList(QX2GenericSource entry)
    {
        // Held in a local so that both callbacks, one hiding the panel and one showing it again,
        // act on the same panel.
        var page = QXFleetViewPage.instance!.panelMain;
        QX2DriverListPanel.ShowSubWindowSwitchMask(entry, _ => page.SetActive(false), () => page.SetActive(true));
    }
}
