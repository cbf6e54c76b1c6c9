/*
 * Computes the numbers of one skill in a fixed order: table values, growth by levels and stars,
 * attack count, percentage gains, specials, the unit's summaries, limits. Load runs these steps
 * over two running tables: attrBase collects just the table values and their growth, and later
 * percentages are taken of it, while attr collects the final sums. Steps book most amounts through
 * Add, which also feeds the optional share tables, so that texts can tell where a value comes
 * from. An object can be loaded again, because Load empties the tables first.
 */
using Table = System.Collections.Generic.Dictionary<string, float>;

namespace Game;

/// <summary>The numbers of one skill, from its table, its grant and its unit.</summary>
public sealed class SkillAttr
{
    /// <summary>
    /// With this many points the cooldown halves, as 100 / (100 + 100) = 0.5; each further point
    /// brings less than the one before.
    /// </summary>
    public const int CooldownFactor = 100;
    private const string attackCountName = "attackCount";

    /// <summary>The raw parameters of the skill's table.</summary>
    public KestXmlParam info = new();

    /// <summary>The final values.</summary>
    public readonly Table attr = [];

    /// <summary>The attributes of the table, with the growth of levels and stars; only what is in here gains anything.</summary>
    public readonly Table attrBase = [];

    /// <summary>
    /// Holds sizes without their sign, and only for names that have both a limit other than 0 and a
    /// value.
    /// </summary>
    public readonly Table attrLimit = [];
    public int attackCount;
    public int attackCountBase;
    public int attackCountCharAdd;
    public float duration;
    public float durationBase;
    public float durationCharAdd;
    public float cooldown;
    public float cooldownBase;
    /// <summary>
    /// What the points take off before the minimum cooldown applies, so it can exceed the real
    /// difference between cooldownBase and cooldown.
    /// </summary>
    public float cooldownCharSubValue;
    public int cooldownCharSubPoint;
    public float cooldownCharSubPointPercent;

    /// <summary>For texts only, like the tables below: the base, what one level and one star add, and what all of them have added.</summary>
    public Table? attrBase1, attrLevelUp1, attrStarUp1, attrLevelUp, attrStarUp;

    /// <summary>From the unit: its stat points, the power that it has left, and its summary attributes.</summary>
    public Table? attrSP, attrPowerLeft, attrSA;

    /// <summary>From characteristics: all that they give, and what of it is their percentage.</summary>
    public Table? attrChar, attrCharNormal;

    /// <summary>
    /// The step of one special, the part that comes from the percentage, and the sum of both parts.
    /// </summary>
    public Table? attrSpecialUp1, attrSpecialAddPercent, attrSpecial;

    /// <summary>
    /// The default counts only for a name that attr lacks; a stored 0 comes back as 0.
    /// </summary>
    public float Get(string name, float defaultValue) => attr.GetValueOrDefault(name, defaultValue);
    /// <summary>
    /// Includes the growth of levels and stars after a load; GetBase1 has the value before it.
    /// </summary>
    public float GetBase(string name) => attrBase.GetValueOrDefault(name);
    public float GetLimit(string name) => attrLimit.GetValueOrDefault(name);

    /// <param name="detail">Also keeps the share of every source, for the texts.</param>
    public void Load(SkillInfo skillInfo, Unit? unit, bool detail)
    {
        // The skill must have its infoSkill. The unit may be null, which skips its summaries.
        var record = skillInfo.infoSkill!;
        Clear();
        // CreateShares makes all share tables together, so attrBase1 can stand for the rest. Once
        // made they stay, and later loads without detail fill them too.
        if (detail && attrBase1 is null) CreateShares();
        info = record.info;
        LoadBase(record);
        LoadTimes(skillInfo, record.generic);
        AddLevels(skillInfo, record);
        AddStars(skillInfo, record);
        CountAttacks(skillInfo);
        AddGains(skillInfo, record, unit);
        if (skillInfo.specialAddPercent > 0 || skillInfo.specialUp > 0) AddSpecials(skillInfo, record);
        if (unit != null) AddSummaries(record, unit);
        // Has to come last, so that the sum of all sources is limited and nothing is added
        // afterwards.
        Limit(record);
    }

    /// <summary>
    /// Decides which names exist in attrBase. The later steps filter by these, so this must run
    /// before them.
    /// </summary>
    private void LoadBase(InfoSkill record)
    {
        foreach (var name in record.attrBase.Keys) Add(name, record.attrBase.GetFloat(name), attr, attrBase, attrBase1);
    }

    /// <summary>
    /// Takes both times from the generic part of the record, not from the attribute table, and
    /// replaces an entry of the same name in attr instead of adding to it.
    /// </summary>
    private void LoadTimes(SkillInfo skillInfo, InfoSkill.Generic generic)
    {
        (durationBase, durationCharAdd) = (generic.duration, skillInfo.durationAddChar);
        duration = durationBase + durationCharAdd;
        (cooldownBase, cooldownCharSubPoint) = (generic.cooldown, skillInfo.cdReducePointChar);
        // A base of 10 with 25 points gives 25 / 125 = 0.2, so 2 comes off and 8 remains; a
        // minCooldown of 9 would make it 9.
        var reduction = (float)cooldownCharSubPoint / (cooldownCharSubPoint + CooldownFactor);
        cooldownCharSubValue = cooldownBase * reduction;
        cooldownCharSubPointPercent = reduction * 100;
        cooldown = Math.Max(cooldownBase - cooldownCharSubValue, generic.minCooldown);
        // A time of 0 or less isn't written, so Get returns the caller's default unless the table
        // had the name itself.
        if (duration > 0) attr["duration"] = duration;
        if (cooldown > 0) attr["cooldown"] = cooldown;
    }

    private void AddLevels(SkillInfo skillInfo, InfoSkill record)
    {
        foreach (var name in Known(record.attrLevelUp))
        {
            var step = record.attrLevelUp.GetFloat(name);
            var factor = record.attrStarLevelFactor?.GetFloat(name, 1) ?? 1;
            // One call yields the whole growth and, through its out values, the portions that the
            // texts show under stars.
            var growth = ConfigPartGrowth.GetSkillLevelUp(skillInfo.level, skillInfo.star, step, skillInfo.quality, factor, out var ofStars,
                out var ofStar);
            Add(name, growth, attr, attrBase, attrLevelUp);
            Add(name, step, attrLevelUp1);
            Add(name, ofStars, attrStarUp);
            Add(name, ofStar, attrStarUp1);
        }
    }

    private void AddStars(SkillInfo skillInfo, InfoSkill record)
    {
        foreach (var name in Known(record.attrStarUp))
        {
            var step = record.attrStarUp.GetFloat(name);
            // Adds to what AddLevels may have put under the same name in the star tables, so a
            // name in both tables shows the sum.
            Add(name, ConfigPartGrowth.GetSkillStarUp(skillInfo.level, skillInfo.star, step, skillInfo.quality), attr,
                attrBase, attrStarUp);
            Add(name, step, attrStarUp1);
        }
    }

    /// <summary>
    /// Runs after the growth, whose fractions it cuts, and before the gains, which leave this name
    /// out. A grown count of 3.7 with 2 from characteristics becomes 3 + 2 = 5.
    /// </summary>
    private void CountAttacks(SkillInfo skillInfo)
    {
        attackCount = 0;
        attackCountBase = 0;
        attackCountCharAdd = 0;
        // Without a base count the three fields stay at 0 and the addition from characteristics is
        // ignored. They were reset above because Clear only empties tables.
        if (!attr.TryGetValue(attackCountName, out var grown)) return;
        attackCountBase = Numbers.Truncate(grown);
        attackCountCharAdd = skillInfo.attackCountAddChar;
        attr[attackCountName] = attackCount = attackCountBase + attackCountCharAdd;
        if (attackCountCharAdd > 0) Add(attackCountName, attackCountCharAdd, attrChar);
    }

    /// <summary>All of these grow with the same base and not with each other.</summary>
    private void AddGains(SkillInfo skillInfo, InfoSkill record, Unit? unit)
    {
        foreach (var name in Known(record.attrGain).Where(name => name != attackCountName))
        {
            // Known lets only names of attrBase through, so the lookup can't fail. No gain writes
            // to attrBase, so their order doesn't matter: 200 with 15 percent gains 30, whatever
            // else is added.
            var grown = attrBase[name];
            if (unit is AssembleUnit { leftPower: > 0 and var power })
                Add(name, grown * power * 0.01f * ConfigPartGrowth._.SkillAttrAddPercentByPowerLeft, attr, attrPowerLeft);
            if (unit.Living()?.statPoint is { } points) Add(name, points.GetGainFloat(grown, StatGainType.SkillAttr), attr, attrSP);
            if (skillInfo.attrAddPercentChar > 0) Add(name, grown * skillInfo.attrAddPercentChar * 0.01f, attr, attrChar, attrCharNormal);
        }
    }

    private void AddSpecials(SkillInfo skillInfo, InfoSkill record)
    {
        foreach (var name in Known(record.attrSpecialUp).Where(name => name != attackCountName))
        {
            var step = record.attrSpecialUp!.GetFloat(name);
            var ofSteps = step * skillInfo.specialUp;
            // The percentage also covers the steps. A base of 200 with 3 steps of 10 and 20
            // percent gives 30 + 0.2 * 230 = 76.
            var ofPercent = skillInfo.specialAddPercent * 0.01f * (attrBase[name] + ofSteps);
            // Goes to attrChar as well, so the share of characteristics includes the specials.
            Add(name, ofSteps + ofPercent, attr, attrSpecial, attrChar);
            Add(name, step, attrSpecialUp1);
            Add(name, ofPercent, attrSpecialAddPercent);
        }
    }

    private void AddSummaries(InfoSkill record, Unit unit)
    {
        // The factor multiplies the unit's summary value, not the skill's own base, so each raised
        // attribute gets the same amount.
        foreach (var gain in record.gainUnitSummaryAttr)
            foreach (var name in RaisedBy(gain.name, record)) Add(name, gain.factor * unit.summaryAttr[(int)gain.type], attr, attrSA);
    }

    /// <summary>A gain without a name raises all attributes that can gain.</summary>
    private IEnumerable<string> RaisedBy(string gainName, InfoSkill record)
    {
        // A named gain needs only a base, while the nameless one is bound to the names in
        // attrGain.
        if (gainName == "") return Known(record.attrGain);
        return attrBase.ContainsKey(gainName) ? [gainName] : [];
    }

    /// <summary>A limit above 0 is a maximum, one below 0 a minimum of its size.</summary>
    private void Limit(InfoSkill record)
    {
        if (record.attrLimit is not { } limits) return;
        foreach (var name in limits.Keys)
        {
            var limit = limits.GetFloat(name);
            // A limit of 0 means none, and a limit doesn't create a value that the skill lacks.
            if (limit == 0 || !attr.TryGetValue(name, out var value)) continue;
            attrLimit[name] = Math.Abs(limit);
            // A limit of 80 turns 100 into 80; one of -50 turns 30 into 50.
            attr[name] = limit > 0 ? Math.Min(value, limit) : Math.Max(value, -limit);
        }
    }

    /// <summary>The names of a table that the skill has a base for.</summary>
    private IEnumerable<string> Known(KestXmlParam? table) => table?.Keys.Where(attrBase.ContainsKey) ?? [];

    /// <summary>
    /// Sums up instead of replacing, with a missing name counting as 0. Null tables are skipped, so
    /// callers can pass share tables without checking for detail.
    /// </summary>
    private static void Add(string name, float amount, params ReadOnlySpan<Table?> tables)
    {
        foreach (var table in tables)
            if (table is not null) table[name] = table.GetValueOrDefault(name) + amount;
    }

    public float GetBase1(string name) => Share(attrBase1, name);
    public float GetLevelUp1(string name) => Share(attrLevelUp1, name);
    public float GetStarUp1(string name) => Share(attrStarUp1, name);
    public float GetLevelUp(string name) => Share(attrLevelUp, name);
    public float GetStarUp(string name) => Share(attrStarUp, name);
    public float GetSP(string name) => Share(attrSP, name);
    public float GetChar(string name) => Share(attrChar, name);
    public float GetCharNormal(string name) => Share(attrCharNormal, name);
    public float GetPowerLeft(string name) => Share(attrPowerLeft, name);
    public float GetSA(string name) => Share(attrSA, name);
    public float GetSpecialUp1(string name) => Share(attrSpecialUp1, name);
    public float GetSpecialAddPercent(string name) => Share(attrSpecialAddPercent, name);
    public float GetSpecial(string name) => Share(attrSpecial, name);

    /// <summary>
    /// Gives 0 both without share tables and for a name that got nothing from this source.
    /// </summary>
    private static float Share(Table? table, string name) => table?.GetValueOrDefault(name) ?? 0;

    /// <summary>
    /// Keeps the tables themselves for the next load. The single fields and info stay as they are
    /// until Load sets them.
    /// </summary>
    public void Clear()
    {
        ReadOnlySpan<Table?> tables =
        [
            attr, attrBase, attrLimit, attrBase1, attrLevelUp1, attrStarUp1, attrLevelUp, attrStarUp, attrSP,
            attrPowerLeft, attrSA, attrChar, attrCharNormal, attrSpecialUp1, attrSpecialAddPercent, attrSpecial,
        ];
        foreach (var table in tables) table?.Clear();
    }

    private void CreateShares()
    {
        attrBase1 = [];
        attrLevelUp1 = [];
        attrStarUp1 = [];
        attrLevelUp = [];
        attrStarUp = [];
        attrSP = [];
        attrPowerLeft = [];
        attrSA = [];
        attrChar = [];
        attrCharNormal = [];
        attrSpecialUp1 = [];
        attrSpecialAddPercent = [];
        attrSpecial = [];
    }
}
