/*
 * Shows what a unit costs in one of two kinds of points, which the subclass picks through
 * isForSkillPoints. MC_Show asks Serves whether the entry is a unit paid in that kind, and sets
 * text, label, icon and button to match. The stored value feeds both the text and the button's
 * explanation.
 */
namespace Game;

/// <summary>The points that a standard unit costs in battle; it hides for units that are paid with the other kind.</summary>
public abstract class PointCostText : SourceText
{
    private const float lockedAlpha = 0.6f;

    [Authored] public SceneObject? label;
    [Authored] public SceneObject? icon;
    [Authored] public Button? button;

    private int value;

    protected abstract bool isForSkillPoints { get; }

    private string kind => isForSkillPoints ? "SkillPoint" : "BuildPoint";

    protected override void OnCreate() =>
        button.Living()?.clicked.Add(() => ExplainAbove(KestLocalization.FormatUI($"{kind}CostDesc", value)));

    public override void MC_Show(QX2GenericSource source)
    {
        var isServed = Serves(source);
        // Must come before base.MC_Show, which reads the value through TextOf; a unit without a
        // config costs 0.
        if (isServed) value = QXUnitConfigDefine.Get(source.name) is not { } config ? 0 : PointsOf(config);
        base.MC_Show(source);
        text.color = text.color.WithAlpha(source.isInFleet ? 1 : lockedAlpha);
        label.Living()?.SetActive(isServed);
        icon.Living()?.SetActive(isServed);
        // An empty slot leaves the button as it was, while label and icon are hidden.
        if (!source.isEmpty) button.Living()?.sceneObject.SetActive(isServed);
    }

    protected override string TextOf(QX2GenericSource source) => Serves(source) ? Labeled(KestLocalization.Get(kind), value) : "";

    private int PointsOf(QXUnitConfig config) => isForSkillPoints ? config.buildSkillPoint : config.buildPoint;

    private bool Serves(QX2GenericSource source) =>
        source is { isEmpty: false, type: GenericType.Unit } && source.isSkillPointUnit == isForSkillPoints;
}
