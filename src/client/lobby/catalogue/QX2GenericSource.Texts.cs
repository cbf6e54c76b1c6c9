namespace Game;

/// <content>Its names and descriptions.</content>
public partial class QX2GenericSource
{
    /// <summary>The name under which tables and texts know it; for what is built from parts, that of the hull.</summary>
    public string genericName => type switch
    {
        GenericType.CustomUnit => design?.GetMainFrameName() ?? "",
        GenericType.PrefabUnit => design?.GetMainFrameName() ?? PrefabUnitDefine.GetMainFrameName(name),
        _ => name,
    };

    /// <summary>What this one is called.</summary>
    public string unitAgentNameText => type switch
    {
        GenericType.BaseSkill => KestLocalization.GetCore("Skill", name),
        GenericType.CustomUnit => player.customUnits?.Get(id)?.nickName ?? "",
        GenericType.PrefabUnit => KestLocalization.GetNullIfNull(KestLocalization.Core, "PrefabUnitAgent", name)
            ?? KestLocalization.GetCore("MainFrameDefaultUnitAgent", genericName),
        _ => OptionalText("UnitAgent", name) is { Length: > 0 } agent ? agent : KestLocalization.GetCore("Unit", name),
    };

    /// <summary>What its kind is called.</summary>
    public string unitTypeNameText => type switch
    {
        GenericType.Unit => KestLocalization.GetCore("Unit", name),
        GenericType.CustomUnit or GenericType.PrefabUnit => KestLocalization.GetCore("MainFrameUnit", genericName),
        _ => KestLocalization.Get("GenericType", type.ToString()),
    };

    /// <summary>The unit's part in a battle, such as Attack or Support; empty when it has none.</summary>
    public string positionCategory => type switch
    {
        GenericType.Unit or GenericType.Turret => QXUnitConfigDefine.Get(name)?.mainPosition ?? "",
        GenericType.CustomUnit or GenericType.PrefabUnit => PartDefine.GetCategoryMain(genericName),
        _ => "",
    };

    /// <summary>A few words on what it is good at; empty when there are none.</summary>
    public string subMark => isAssembled ? AssembleUnitSubMark(genericName) : OptionalText("UnitSubMark", name);

    public static string AssembleUnitSubMark(string mfName) => OptionalText("MainFrameSubMark", mfName);

    public static string AssembleUnitSubMarkTextDesc(string mfName) =>
        AssembleUnitSubMark(mfName) is { Length: > 0 } mark ? KestLocalization.FormatType("Default", "DefinitionHelpTextFormat", mark) : "";

    /// <summary>What a hull is good for, below its mark if it has one.</summary>
    public static string AssembleUnitDesc(string mfName) =>
        (AssembleUnitSubMarkTextDesc(mfName) is { Length: > 0 } mark ? $"{mark}\n" : "") + OptionalText("MainFrameDesc", mfName);

    /// <summary>A text of the core file that need not be there.</summary>
    internal static string OptionalText(string type, string key) => KestLocalization.GetEmptyIfNull(KestLocalization.Core, type, key);
}
