/*
 * Serves the attribute rows with their names, places and explanations, all found by the same key.
 * A row reads GetSort once when it is built, and the collector then inserts it before the first
 * row whose place is equal or higher. So among rows with an equal place the one added last stands
 * first: "DPS" and then "Attack", both 100, are listed as "Attack", "DPS".
 */
namespace Game;

/// <summary>The names, the order and the descriptions of attribute rows.</summary>
public static class PartAttributeConfig
{
    /// <summary>Stands between the name of an attribute and its value.</summary>
    public const string space = " ";

    public static string GetAttribueName(string key) => KestLocalization.GetCore("Attribute", key);
    /// <summary>
    /// An int[] arrives as the single value p[0], because it isn't an object[], and the rating
    /// functions rely on that. A string[] would instead be spread over p.
    /// </summary>
    public static string GetAttribueDesc(Part part, string key, params object[] p) => PartAttributeDescCalc.Get(part, key, p);

    /// <summary>The place of a row; those without one come last.</summary>
    public static int GetSort(string? name) => name switch
    {
        "Tonnage" or "PowerUsed" or "PowerCost" or "PowerSupply" => 0,
        "DefenceType" or "DamageType" => 10,
        "Resistance" => 11,
        "Absorptivity" => 12,
        "Deflection" => 13,
        "Immune" => 14,
        "Resist" => 15,
        "WeaponAnti" => 16,
        "ArmorIgnore" => 17,
        "ShieldIgnore" => 18,
        "ArmorHp" => 20,
        "Armor" => 21,
        "ArmorRps" => 22,
        "ShieldHp" => 30,
        "ShieldRps" => 31,
        "ShieldDefence" => 32,
        "Hp" => 40,
        "HpRps" => 41,
        "Defence" => 42,
        "MoveSpeed" => 44,
        "FireDistance" => 99,
        "DPS" or "Attack" or "AttackModeDescFast" or "AttackModeDescNormal" or "AttackModeDescSlow" or "AttackModeDescDPC"
            or "AttackModeDescCooldown" => 100,
        "DPH" or "AttackCount" => 101,
        "AttackDPC" or "FireRate" => 102,
        "CoolRate" => 103,
        "Cooldown" => 104,
        "Duration" => 105,
        "CritProb" => 110,
        "CritAttackAddPercent" => 111,
        "BackHitCrit" => 112,
        "BackHitCritAttackAddPercent" => 113,
        "HitStrengthAddPercent" => 114,
        "ArmorDestroyAddPercent" => 115,
        "DefencePenetration" => 120,
        "ArmorPenetration" => 121,
        "ResistancePenetration" => 122,
        "TotalDPS" => 200,
        _ => 999,
    };
}
