namespace Game;

/// <summary>The sign of a ship's class, or of what else it is; a click explains it.</summary>
public class QX2GenericInfo_TypeIcon : InfoPicture
{
    private const string assembled = nameof(DefenceType.Super);

    /// <summary>The key of the explanation; null for an empty slot.</summary>
    private string? textKey;

    protected override void OnCreate() => OnClick(() =>
    {
        if (textKey is null) PlayClick();
        else ExplainBelow(KestLocalization.GetUI(textKey).Trim());
    });

    public override void MC_Show(QX2GenericSource source)
    {
        base.MC_Show(source);
        var family = source.type == GenericType.Unit || source.isAssembled ? "UnitType" : "GenericType";
        textKey = source.isEmpty ? null : $"{family}_{KindOf(source)}";
    }

    public void MC_Show(AssembleUnit unit)
    {
        ShowPicture(SignOf(assembled));
        textKey = $"UnitType_{assembled}";
    }

    protected override Sprite? PictureOf(QX2GenericSource source) => source.isEmpty ? null : SignOf(KindOf(source));

    private static Sprite? SignOf(string kind) => IconCacheManager.CommonIcon($"UnitType/{kind}") ?? unknown;

    private static string KindOf(QX2GenericSource source) => source switch
    {
        { isAssembled: true } => assembled,
        { type: GenericType.Unit } => $"{source.unitType}",
        _ => $"{source.type}",
    };
}
