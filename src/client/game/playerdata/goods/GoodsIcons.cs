namespace Game;

/// <summary>The pictures of what players gain and spend.</summary>
internal static class GoodsIcons
{
    public static Sprite? unknown => Common("Unknown");

    public static Sprite? Common(string name) => Load("CommonIcon", name);
    public static Sprite? Account(AccountType type) => Common($"AccountType/{type}");
    public static Sprite? Item(string name) => Load("PlayerItemIcon", name) ?? unknown;
    public static Sprite? Part(string name) => Load("PartIcon", PartDefine.GetIcon(name)) ?? unknown;

    /// <summary>For a part of which only the kind is known, or not even that.</summary>
    public static Sprite? AnyPart(PartRType type) => Common(type == PartRType._Error ? "Part" : $"PartRType/{type}");

    public static Sprite? Blueprint(string name) => InfoGenericUnitResearch.Get(name)?.genericType switch
    {
        GenericType.BaseSkill => Load("SkillIcon", name),
        GenericType.Unit or GenericType.Turret or GenericType.Base => Load("UnitIcon", name),
        _ => null,
    };

    public static Sprite? Load(string folder, string name) => Tables.resources.LoadAsset_Sprite($"GUI/{folder}", name);
}
