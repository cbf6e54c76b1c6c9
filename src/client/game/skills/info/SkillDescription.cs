/*
 * Gathers the numbers of a skill as ready text, keyed by the names of the places in its localized
 * description. The constructor does this once, in a fixed order: attributes, attack and medic
 * helpers, the places, then the Fill methods. ToText puts the values into the description.
 * ToDetailText lists the common attributes that have a value but no place there, followed by what
 * each source adds and by the limits. The values are not refilled, so a changed skill needs a new
 * instance.
 */
using static Game.AttributeValueFmt;

namespace Game;

/// <summary>Fills the description of one skill with its numbers, and lists what the description leaves out.</summary>
internal sealed class SkillDescription
{
    private const int core = KestLocalization.Core;
    private const string texts = "SkillDesc";

    private readonly SkillInfo skill;
    private readonly InfoSkill record;
    private readonly Part? part;
    private readonly Unit? unit;
    private readonly SkillAttr attr = new();
    private readonly SkillAttackInfoHelper? attack;
    private readonly SkillMedicInfoHelper? medic;

    /// <summary>By the name of each place in the description: what kind of number stands there.</summary>
    private readonly Dictionary<string, string> places;

    /// <summary>
    /// A later Fill method overwrites an earlier one's entry of the same name, so the attributes,
    /// filled last, win.
    /// </summary>
    private readonly Dictionary<string, string> values = [];

    public SkillDescription(SkillInfo skill)
    {
        this.skill = skill;
        record = skill.infoSkill!;
        part = skill.partLevel.part;
        unit = SkillInfo.UnitOf(part);
        // Must come before the helpers, which are built from the loaded attributes.
        attr.Load(skill, unit, detail: true);
        if (record.isAttack) attack = SkillAttackInfoLoader.CreateAttackInfoHelper(skill, attr, part);
        if (record.isMedic) medic = SkillMedicInfoLoader.CreateMedicInfoHelper(skill, attr, part);
        // Must come before the Fill methods: FillPlace and the choice of formats look names up
        // here.
        places = KestLocalization.GetFormatGainedAttrFmt(core, texts, skill.name);
        FillGeneric();
        FillSimpleUnit();
        FillAttack();
        FillMedic();
        FillAttributes();
    }

    public string ToText() => KestLocalization.FormatGainedAttr(core, texts, skill.name, values);

    /// <summary>A number as the description wants it, with what of it was added.</summary>
    internal static string Text(string? format, float total, float add) => format switch
    {
        "Int" => Int(total, add),
        "Percent" => Percent(total, add),
        _ => Float(total, add),
    };

    /// <summary>
    /// Writes its values whether or not the description has a place for them, so that ToDetailText
    /// can list those left out.
    /// </summary>
    private void FillGeneric()
    {
        if (attr.cooldownBase > 0) values["cooldown"] = FloatSub(attr.cooldown, attr.cooldownCharSubValue);
        if (attr.cooldownBase > 0 && attr.cooldownCharSubPoint > 0)
            values["cooldownReducePoint"] =
                $"{Highlight(Int(attr.cooldownCharSubPoint))} ({Highlight("-" + Percent(attr.cooldownCharSubPointPercent))})";
        if (record.target.castDistance > 0) values["castDistance"] = Float(record.target.castDistance);
        if (record.target.castRadius > 0) values["castRadius"] = Float(record.target.castRadius);
        var info = record.info;
        // One of the three keys is enough for an aura text; a skill with none of them gets no
        // entry.
        if (!info.ContainsKey("auraRadius") && !info.ContainsKey("auraAreaType") && !info.ContainsKey("includeSelf")) return;
        // The key joins the type and the flag: a type "T" without the unit itself gives
        // "T_NoIncludeSelf". A key without a localized text leaves the place empty.
        var area = $"{info.GetStr("auraAreaType")}_{(info.GetBool("includeSelf") ? "IncludeSelf" : "NoIncludeSelf")}";
        values["auraAreaDesc"] = KestLocalization.GetNullIfNull(KestLocalization.Common, "AuraAreaDesc", area) is null
            ? ""
            : KestLocalization.FormatType("AuraAreaDesc", area, info.GetFloat("auraRadius"));
    }

    /// <summary>Skills of simple units can tell of the weapon and the hull.</summary>
    private void FillSimpleUnit()
    {
        if (unit is not SimpleUnit simple) return;
        if (simple.weapon != null && simple.weapon.attackInfo is { } shot)
        {
            if (shot.aoeRadius > 0) FillPlace("s_aoeRadius", Float(shot.aoeRadius));
            if (shot.defencePenetration > 0) FillPlace("s_defencePenetration", Int(shot.defencePenetration));
        }
        if (simple.dodge > 0) FillPlace("s_dodgeProb", simple.mainInfo.dodge.GetValueText());
    }

    /// <summary>
    /// Drops a value that has no place, so the names filled only through here never turn up among
    /// the unmentioned ones.
    /// </summary>
    private void FillPlace(string name, string value)
    {
        if (places.ContainsKey(name)) values[name] = value;
    }

    private void FillAttack()
    {
        if (attack is null) return;
        var info = attack.attackInfo;
        FillPlace("dsc", Float(info.dsc));
        // The calculation below serves these two places alone.
        if (!places.ContainsKey("dps") && !places.ContainsKey("dph")) return;
        // An attack count of 0 is reckoned as one attack.
        WeaponInfo.CalDPS(
            attack.attackMode, info.damageMode, info.attack, Math.Max(attr.attackCount, 1), 0, 0, 0, info.dsc, 0, 0, out var dph,
            out _, out var dps);
        FillPlace("dph", Int(dph));
        FillPlace("dps", Int(dps));
    }

    private void FillMedic()
    {
        if (medic is null) return;
        var info = medic.medicInfo;
        FillPlace("unitMedicDps", Int(info.unitMedicDps));
        FillPlace("armorMedicDps", Int(info.armorMedicDps));
        FillPlace("shieldMedicDps", Int(info.shieldMedicDps));
        FillPlace("unitMedicPerSecCasting", Int(info.unitMedicPerSecCasting));
        FillPlace("shieldMedicPerSecCasting", Int(info.shieldMedicPerSecCasting));
        FillPlace("armorMedicPerSecCasting", Int(info.armorMedicPerSecCasting));
    }

    private void FillAttributes()
    {
        // The cooldown is left out to keep the text from FillGeneric, which also shows the
        // reduction.
        foreach (var name in attr.attr.Keys.Where(name => name != "cooldown"))
        {
            // Null for an attribute without a place, which Text then writes as a plain decimal
            // number.
            var format = places.GetValueOrDefault(name);
            // The sum of the same five sources that GainRows lists one by one.
            var gains = attr.GetCharNormal(name) + attr.GetSpecial(name) + attr.GetPowerLeft(name) + attr.GetSA(name) + attr.GetSP(name);
            values[name] = Text(format, attr.Get(name, 0), gains);
            // A limit goes under the name with a suffix: "radius" gives "radius~limit". Limits of
            // 0 or less count as none.
            if (attr.GetLimit(name) > 0) values[name + "~limit"] = Text(format, attr.GetLimit(name), 0);
        }
        // Only a fallback: an attribute of this name has been written by the loop already.
        if (!values.ContainsKey("attrAddPercentChar")) FillPlace("attrAddPercentChar", Percent(skill.attrAddPercentChar));
    }

    public string ToDetailText()
    {
        // Keeps the order of commonAttrName, and makes sure that CommonRow finds its value.
        var unmentioned = SkillInfo.commonAttrName.Where(name => !places.ContainsKey(name) && values.ContainsKey(name));
        string?[] texts = [.. unmentioned.Select(CommonRow), attack?.ToText(!places.ContainsKey("attack")), medic?.ToText()];
        var rows = string.Join('\n', texts.Where(row => !string.IsNullOrEmpty(row)));
        var limits = attr.attr.Keys.Where(name => attr.GetLimit(name) > 0).Select(LimitRow);
        var gains = string.Join('\n', attr.attr.Keys.SelectMany(GainRows).Concat(limits));
        // Trim removes the blank lines that remain when one of the sections is empty.
        return $"{Section("SkillAttr", rows)}\n\n{Section("SkillAttrGain", gains)}".Trim();
    }

    /// <summary>
    /// Without rows the title goes too.
    /// </summary>
    private static string Section(string title, string rows) =>
        rows == "" ? "" : $"{Highlight2(KestLocalization.Get("SkillText", title))}\n{rows}";

    private string CommonRow(string name)
    {
        // From this length on a cooldown means a single use, so a fixed text replaces the number.
        var isOneOff = attr.cooldownBase >= QXConst.oneOffSkillCDTime;
        if (name == "cooldown" && isOneOff) return KestLocalization.GetCore("SkillAttr", "cooldown_OneOff");
        var isTime = name is "duration" or "cooldown";
        return $"{NameOf(name)} {(isTime ? KestLocalization.FormatType("Default", "Second", values[name]) : values[name])}";
    }

    private static string NameOf(string attribute) => KestLocalization.GetCore("SkillAttr", attribute);

    /// <summary>What each source adds to an attribute.</summary>
    private IEnumerable<string> GainRows(string name)
    {
        (string source, float share, Func<string> rate)[] sources =
        [
            ("Char", attr.GetCharNormal(name), () => "+" + Percent(skill.attrAddPercentChar)),
            ("CharSpecial", attr.GetSpecial(name), SpecialRate),
            ("PowerLeft", attr.GetPowerLeft(name), PowerRate),
            ("SummaryAttr", attr.GetSA(name), () => "+" + record.GetSAList(unit!, name)),
            ("StatPoint", attr.GetSP(name), () => "+" + Percent(unit!.statPoint!.GetGainPercent(StatGainType.SkillAttr))),
        ];
        // Filtering comes before the rates are called, and they are functions for that reason:
        // several rely on a unit, which may be null where their source adds nothing. The sign is
        // written apart from the size, so a share of -5 becomes "-" and the text of 5.
        return from entry in sources
               where entry.share != 0
               let share = (entry.share > 0 ? "+" : "-") + Text(places.GetValueOrDefault(name), Math.Abs(entry.share), 0)
               select $"{KestLocalization.Get("SkillAttrAddType", entry.source)}[{entry.rate()}] {Highlight(NameOf(name) + share)}";
    }

    /// <summary>
    /// Either part can be missing; with both, they follow each other, each with its own plus sign.
    /// </summary>
    private string SpecialRate()
    {
        var steps = skill.specialUp >= 1 ? "+" + KestLocalization.FormatType("Default", "SkillCharSpecialUp", skill.specialUp) : "";
        var percent = skill.specialAddPercent > 0 ? "+" + Percent(skill.specialAddPercent) : "";
        return steps + percent;
    }

    /// <summary>
    /// The cast needs an AssembleUnit; GainRows gets here only when left power adds something to
    /// the attribute.
    /// </summary>
    private string PowerRate() => "+" + Percent(ConfigPartGrowth._.SkillAttrAddPercentByPowerLeft * ((AssembleUnit)unit!).leftPower);

    /// <summary>
    /// The 0 says that no part of a limit counts as added.
    /// </summary>
    private string LimitRow(string name)
    {
        var limit = Text(places.GetValueOrDefault(name), attr.GetLimit(name), 0);
        return $"{KestLocalization.Get("SkillAttrAddType", "Limit")} {Highlight($"{NameOf(name)}:{limit}")}";
    }
}
