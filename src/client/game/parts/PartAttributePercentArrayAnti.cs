namespace Game;

/// <summary>The bonuses of an attack against the classes of targets.</summary>
public sealed class PartAttributePercentArrayAnti(float limit) : PartAttributePercentArray("", "WeaponAnti", types, limit)
{
    public static readonly string[] types =
        ["AntiMini", "AntiLight", "AntiMiddle", "AntiHeavy", "AntiSuper", "AntiBuilding", "AntiShield", "AntiArmor"];
}
