namespace Game;

/// <summary>Explains an attribute with its present values and with what follows from them in battle.</summary>
public static class PartAttributeDescCalc
{
    /// <summary>Empty for an attribute without explanation.</summary>
    /// <param name="p">What the row of the attribute shows.</param>
    public static string Get(Part part, string key, params object[] p)
    {
        const string type = "AttributeDesc";
        if (KestLocalization.GetEmptyIfNull(KestLocalization.Core, type, key) == "") return "";
        return Values(part, key, p) is { } values ? KestLocalization.FormatCore(type, key, values) : "";
    }

    /// <summary>None when the part lacks what the explanation is about.</summary>
    private static object[]? Values(Part part, string key, object[] p) => key switch
    {
        "DPH" or "Attack" => WithAttack(part, p, attack => attack.hs),
        "CritProb" => WithAttack(part, p, attack => Percent(attack.fCritProb)),
        "DefencePenetration" => WithAttack(part, p, attack => Percent(attack.fDefencePenetration * 100)),
        "ResistancePenetration" => WithAttack(part, p, attack => Percent(attack.fResistancePenetration * 100)),
        "ArmorPenetration" => WithAttack(part, p, attack => Percent(attack.fArmorPenetration * 100)),
        "CritAttackAddPercent" => [p[0], Percent(AttackCalc.defaultCritAttackAddPercent)],
        "Resistance" => WithRates((int[])p[0], value => Percent((float)value / (value + AttackCalc.resistanceFactor) * 100)),
        "Deflection" => WithRates((int[])p[0],
            Rate(AttackCalc.DeflectConfig.deflectionProbBase, AttackCalc.DeflectConfig.deflectionProbFactor)),
        "Absorptivity" => WithRates((int[])p[0],
            Rate(AttackCalc.AbsorbConfig.absorptivityProbBase, AttackCalc.AbsorbConfig.absorptivityProbFactor),
            Rate(AttackCalc.AbsorbConfig.absorptivityRateBase, AttackCalc.AbsorbConfig.absorptivityRateFactor)),
        "Resist" => part.partType == PartType.MainFrame && part.unit.Living() is { } unit
            ? WithRates(unit.resistanceList.resistanceList,
                Rate(AttackCalc.ResistConfig.resistProbBase, AttackCalc.ResistConfig.resistProbFactor))
            : null,
        "Immune" => [AttackCalc.ImmuneConfig.condition],
        "DefenceType" => [KestLocalization.Get(key, (string)p[0]), ""],
        "DamageType" => [PartAttributeTextDamageType.Names((DamageType)p[0], withIcons: false), ""],
        _ => p,
    };

    private static object[]? WithAttack(Part part, object[] p, Func<AttackInfo, object> value) =>
        part.sceneObject.Get<Weapon>() is { attackInfo: { } attack } ? [p[0], value(attack)] : null;

    /// <summary>First the ratings against the five damage types, then what each comes to.</summary>
    private static object[] WithRates(int[] ratings, params Func<int, string>[] rates) =>
        [.. ratings.Cast<object>(), .. rates.SelectMany(rate => ratings.Select(rate))];

    private static Func<int, string> Rate(int add, int factor) =>
        value => value < 1 ? "0%" : Percent((float)(value + add) / (value + factor) * 100);

    private static string Percent(float value) => AttributeValueFmt.Percent(value);
}
