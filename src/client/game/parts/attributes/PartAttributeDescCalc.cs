/*
 * Turns an attribute key and the values of its row into an explanation. Get checks that a text
 * exists for the key, and FunctionOf then picks the function that gathers the values to fill in.
 * These come from p, from the battle constants in AttackCalc, or from the part's weapon or unit.
 * The type of p[0] must suit the chosen function, since several cast it.
 */
namespace Game;

/// <summary>Explains an attribute with its present values and with what follows from them in battle.</summary>
public static class PartAttributeDescCalc
{
    /// <summary>
    /// Used both for the check in Get and for the filling in Fill, so that both look at the same
    /// text.
    /// </summary>
    private const string textType = "AttributeDesc";

    /// <summary>Empty for an attribute without explanation, and when the part lacks what the explanation is about.</summary>
    /// <param name="p">What the row of the attribute shows.</param>
    public static string Get(Part part, string key, params object[] p) =>
        KestLocalization.GetEmptyIfNull(KestLocalization.Core, textType, key) == "" ? "" : FunctionOf(key)(part, key, p);

    /// <summary>
    /// The nameof cases tie a key to a method name: renaming a method changes the key it answers
    /// to, and the old key falls through to Default. DamageTypeFunc is named differently because
    /// its body needs the DamageType type.
    /// </summary>
    private static Func<Part, string, object[], string> FunctionOf(string key) => key switch
    {
        "DPH" or nameof(Attack) => Attack,
        nameof(CritProb) => CritProb,
        nameof(CritAttackAddPercent) => CritAttackAddPercent,
        nameof(DefencePenetration) => DefencePenetration,
        nameof(ResistancePenetration) => ResistancePenetration,
        nameof(ArmorPenetration) => ArmorPenetration,
        nameof(Resistance) => Resistance,
        nameof(Deflection) => Deflection,
        nameof(Absorptivity) => Absorptivity,
        nameof(Resist) => Resist,
        nameof(Immune) => Immune,
        nameof(WeaponAnti) => WeaponAnti,
        nameof(DefenceType) => DefenceType,
        nameof(DamageType) => DamageTypeFunc,
        _ => Default,
    };

    public static string Default(Part part, string key, object[] p) => Fill(key, p);
    public static string WeaponAnti(Part part, string key, object[] p) => Fill(key, p);
    /// <summary>
    /// Ignores p and shows the condition that battle uses.
    /// </summary>
    public static string Immune(Part part, string key, object[] p) => Fill(key, AttackCalc.ImmuneConfig.condition);
    /// <summary>
    /// The key also serves as the text type in which the name of p[0] is looked up.
    /// </summary>
    public static string DefenceType(Part part, string key, object[] p) => Fill(key, KestLocalization.Get(key, (string)p[0]), "");

    public static string DamageTypeFunc(Part part, string key, object[] p) =>
        Fill(key, PartAttributeTextDamageType.Names((DamageType)p[0], withIcons: false), "");

    public static string Attack(Part part, string key, object[] p) => WithAttack(part, key, p, attack => attack.hs);
    /// <summary>
    /// Goes in without a factor of 100, unlike the penetrations below, which are fractions: 0.25
    /// there shows as 25%.
    /// </summary>
    public static string CritProb(Part part, string key, object[] p) => WithAttack(part, key, p, attack => Percent(attack.fCritProb));

    public static string CritAttackAddPercent(Part part, string key, object[] p) =>
        Fill(key, p[0], Percent(AttackCalc.defaultCritAttackAddPercent));

    public static string DefencePenetration(Part part, string key, object[] p) =>
        WithAttack(part, key, p, attack => Percent(attack.fDefencePenetration * 100));

    public static string ResistancePenetration(Part part, string key, object[] p) =>
        WithAttack(part, key, p, attack => Percent(attack.fResistancePenetration * 100));

    public static string ArmorPenetration(Part part, string key, object[] p) =>
        WithAttack(part, key, p, attack => Percent(attack.fArmorPenetration * 100));

    /// <summary>
    /// The share grows ever more slowly with the rating: one equal to resistanceFactor gives 50%.
    /// The cast comes before the division, so the fraction is kept.
    /// </summary>
    public static string Resistance(Part part, string key, object[] p) =>
        WithRates(key, (int[])p[0], value => Percent((float)value / (value + AttackCalc.resistanceFactor) * 100));

    public static string Deflection(Part part, string key, object[] p) =>
        WithRates(key, (int[])p[0], Rate(AttackCalc.DeflectConfig.deflectionProbBase, AttackCalc.DeflectConfig.deflectionProbFactor));

    /// <summary>
    /// Two rates for each rating, so five ratings give fifteen values: the ratings, then the five
    /// chances, then the five strengths.
    /// </summary>
    public static string Absorptivity(Part part, string key, object[] p) => WithRates(key, (int[])p[0],
        Rate(AttackCalc.AbsorbConfig.absorptivityProbBase, AttackCalc.AbsorbConfig.absorptivityProbFactor),
        Rate(AttackCalc.AbsorbConfig.absorptivityRateBase, AttackCalc.AbsorbConfig.absorptivityRateFactor));

    /// <summary>
    /// Reads the ratings from the unit, not from p, and only for a main frame whose unit Living()
    /// returns; otherwise the text is empty.
    /// </summary>
    public static string Resist(Part part, string key, object[] p) => part.partType == PartType.MainFrame && part.unit.Living() is { } unit
        ? WithRates(key, unit.resistanceList.resistanceList,
            Rate(AttackCalc.ResistConfig.resistProbBase, AttackCalc.ResistConfig.resistProbFactor))
        : "";

    private static string Fill(string key, params object[] values) => KestLocalization.FormatCore(textType, key, values);

    /// <summary>
    /// Only p[0] of the row is used, followed by one value from the weapon's attackInfo. Without a
    /// weapon or its attackInfo the result is empty.
    /// </summary>
    private static string WithAttack(Part part, string key, object[] p, Func<AttackInfo, object> value) =>
        part.sceneObject.Get<Weapon>() is { attackInfo: { } attack } ? Fill(key, p[0], value(attack)) : "";

    /// <summary>First the ratings against the five damage types, then what each comes to.</summary>
    private static string WithRates(string key, int[] ratings, params Func<int, string>[] rates) =>
        Fill(key, [.. ratings.Cast<object>(), .. rates.SelectMany(rate => ratings.Select(rate))]);

    /// <summary>
    /// The check for values below 1 keeps add from giving a chance to a part with no rating. With
    /// add 10 and factor 100, a rating of 50 gives 60 / 150, so 40%, while 0 gives 0% and not 10%.
    /// </summary>
    private static Func<int, string> Rate(int add, int factor) =>
        value => value < 1 ? "0%" : Percent((float)(value + add) / (value + factor) * 100);

    /// <summary>
    /// Expects a number already scaled to 100 and rounds it to one decimal: 33.333 becomes 33.3%.
    /// </summary>
    private static string Percent(float value) => AttributeValueFmt.Percent(value);
}
