/*
 * Computes the final numbers of a skill by name and keeps the part of each source beside the
 * total. Load starts from the table's base values and adds in a fixed order: levels, stars, the
 * whole attack count, gains, specials and the unit's summaries, with the limits last. Gains and
 * specials are taken from basic, so levels and stars must be complete before them. Duration and
 * cooldown are worked out apart in LoadTimes and then entered by name as well. The getters read
 * only what the last Load has left.
 */
namespace Game;

/// <summary>The numbers of one skill, from its table, its grant and its unit, with the share of every source for the texts.</summary>
public sealed class SkillAttr
{
    /// <summary>
    /// The number of points that halves a cooldown: 100 / (100 + 100) is 0.5.
    /// </summary>
    public const int CooldownFactor = 100;

    private const string attackCountName = "attackCount";

    /// <summary>One number. What ends with 1 is the growth of a single step.</summary>
    private sealed class Value
    {
        /// <summary>Durations and cooldowns aren't attributes of the table: nothing makes them grow.</summary>
        public bool canGrow;

        /// <summary>
        /// basic holds the base with its level and star growth, and percentages are taken of it;
        /// total also collects the other shares and is what Get returns.
        /// </summary>
        public float total, basic, limit, base1, levelUp1, starUp1, levelUp, starUp;
        public float characteristics, percent, statPoints, powerLeft, summary, specialUp1, specialPercent, special;
    }

    /// <summary>
    /// Share hands out this one object for each unknown name, so it must never be written to: a
    /// change would show in every skill.
    /// </summary>
    private static readonly Value none = new();
    private readonly Dictionary<string, Value> values = [];

    /// <summary>The raw parameters of the skill's table.</summary>
    public KestXmlParam info = new();

    public int attackCount;
    public int attackCountBase;
    public int attackCountCharAdd;
    public float duration;
    public float durationBase;
    public float durationCharAdd;
    public float cooldown;
    public float cooldownBase;
    public float cooldownCharSubValue;
    public int cooldownCharSubPoint;
    public float cooldownCharSubPointPercent;

    /// <summary>
    /// A live view of the entries, which changes with the next Load or Clear.
    /// </summary>
    public IEnumerable<string> names => values.Keys;

    public void Load(SkillInfo skillInfo, Unit? unit)
    {
        var record = skillInfo.infoSkill!;
        // Load may run again on the same object; without this, Grow and the other sums would add
        // to the old values.
        values.Clear();
        info = record.info;
        LoadTimes(skillInfo, record.generic);
        foreach (var name in record.attrBase.Keys)
        {
            var value = ValueOf(name);
            value.base1 = record.attrBase.GetFloat(name);
            value.canGrow = true;
            Grow(value, value.base1);
        }
        // A new entry made here keeps canGrow false, so that Growing and AddSummaries pass it
        // over.
        if (duration > 0) ValueOf("duration").total = duration;
        if (cooldown > 0) ValueOf("cooldown").total = cooldown;
        AddLevels(skillInfo, record);
        AddStars(skillInfo, record);
        CountAttacks(skillInfo);
        AddGains(skillInfo, record, unit);
        if (skillInfo.specialAddPercent > 0 || skillInfo.specialUp > 0) AddSpecials(skillInfo, record);
        if (unit != null) AddSummaries(record, unit);
        // Last, so that the bound applies to the sum of all shares.
        Limit(record);
    }

    private void LoadTimes(SkillInfo skillInfo, InfoSkill.Generic generic)
    {
        (durationBase, durationCharAdd) = (generic.duration, skillInfo.durationAddChar);
        duration = durationBase + durationCharAdd;
        (cooldownBase, cooldownCharSubPoint) = (generic.cooldown, skillInfo.cdReducePointChar);
        // Points bring ever less and never reach the whole cooldown: 25 give 25 / 125 = 0.2, so a
        // base of 10 loses 2 and becomes 8. The cast to float avoids an integer division, which
        // would give 0.
        var reduction = (float)cooldownCharSubPoint / (cooldownCharSubPoint + CooldownFactor);
        (cooldownCharSubValue, cooldownCharSubPointPercent) = (cooldownBase * reduction, reduction * 100);
        // The minimum bounds only the result: with a base of 10, 100 points and a minimum of 6,
        // the cooldown is 6 while cooldownCharSubValue still says 5.
        cooldown = Math.Max(cooldownBase - cooldownCharSubValue, generic.minCooldown);
    }

    private Value ValueOf(string name)
    {
        // Adds a missing entry, so only Load may use it; the getters look names up without
        // creating them.
        if (!values.TryGetValue(name, out var value)) values.Add(name, value = new Value());
        return value;
    }

    /// <summary>The attributes of a table that the skill has.</summary>
    private IEnumerable<(string name, float step, Value value)> Growing(KestXmlParam? table)
    {
        // A missing table yields nothing, and a name without a base value is skipped: growth can't
        // bring in a new attribute.
        foreach (var name in table?.Keys ?? Enumerable.Empty<string>())
            if (values.TryGetValue(name, out var value) && value.canGrow) yield return (name, table!.GetFloat(name), value);
    }

    private static void Grow(Value value, float growth)
    {
        value.total += growth;
        value.basic += growth;
    }

    private void AddLevels(SkillInfo skillInfo, InfoSkill record)
    {
        foreach (var (name, step, value) in Growing(record.attrLevelUp))
        {
            var factor = record.attrStarLevelFactor?.GetFloat(name, 1) ?? 1;
            value.levelUp1 = step;
            // The star shares are overwritten through the out arguments, so AddLevels must run
            // before AddStars, which adds to them.
            value.levelUp = ConfigPartGrowth.GetSkillLevelUp(
                skillInfo.level, skillInfo.star, step, skillInfo.quality, factor, out value.starUp, out value.starUp1);
            Grow(value, value.levelUp);
        }
    }

    private void AddStars(SkillInfo skillInfo, InfoSkill record)
    {
        foreach (var (_, step, value) in Growing(record.attrStarUp))
        {
            var growth = ConfigPartGrowth.GetSkillStarUp(skillInfo.level, skillInfo.star, step, skillInfo.quality);
            value.starUp1 += step;
            value.starUp += growth;
            Grow(value, growth);
        }
    }

    private void CountAttacks(SkillInfo skillInfo)
    {
        (attackCount, attackCountBase, attackCountCharAdd) = (0, 0, 0);
        if (!values.TryGetValue(attackCountName, out var value)) return;
        (attackCountBase, attackCountCharAdd) = (Numbers.Truncate(value.total), skillInfo.attackCountAddChar);
        // Attacks are counted whole: a total of 3.7 counts as 3, and 2 more from characteristics
        // make 5. The total follows, while basic keeps its fraction.
        attackCount = attackCountBase + attackCountCharAdd;
        value.total = attackCount;
        if (attackCountCharAdd > 0) value.characteristics = attackCountCharAdd;
    }

    /// <summary>All of these grow with the same base and not with each other.</summary>
    private void AddGains(SkillInfo skillInfo, InfoSkill record, Unit? unit)
    {
        // Only an AssembleUnit with power left gets this share; for others the factor is 0.
        var power = unit is AssembleUnit { leftPower: > 0 } assembled ? assembled.leftPower * 0.01f * ConfigPartGrowth._.SkillAttrAddPercentByPowerLeft : 0;
        var percent = Math.Max(skillInfo.attrAddPercentChar, 0) * 0.01f;
        foreach (var (name, _, value) in Growing(record.attrGain))
        {
            // The count was made whole in CountAttacks, and a percentage would give it a fraction
            // again.
            if (name == attackCountName) continue;
            value.powerLeft = value.basic * power;
            value.statPoints = unit.Living()?.statPoint?.GetGainFloat(value.basic, StatGainType.SkillAttr) ?? 0;
            value.percent = value.basic * percent;
            value.characteristics += value.percent;
            // Each share is taken from basic: with a basic of 100, a power of 0.1 and a percent of
            // 0.2 add 10 and 20, making 130 and not 132.
            value.total += value.powerLeft + value.statPoints + value.percent;
        }
    }

    private void AddSpecials(SkillInfo skillInfo, InfoSkill record)
    {
        foreach (var (name, step, value) in Growing(record.attrSpecialUp))
        {
            if (name == attackCountName) continue;
            var steps = step * skillInfo.specialUp;
            value.specialUp1 = step;
            // The percentage also covers the added steps: with a basic of 44, a step of 2, a
            // specialUp of 3 and 10 percent, steps is 6, this is 0.1 * 50 = 5, and special becomes
            // 11.
            value.specialPercent = skillInfo.specialAddPercent * 0.01f * (value.basic + steps);
            value.special = steps + value.specialPercent;
            value.characteristics += value.special;
            value.total += value.special;
        }
    }

    private void AddSummaries(InfoSkill record, Unit unit)
    {
        foreach (var gain in record.gainUnitSummaryAttr)
        {
            var add = gain.factor * unit.summaryAttr[(int)gain.type];
            // A gain without a name goes to each attribute in attrGain, so that table must exist
            // then. The amount is the same for each, not a share of its value.
            foreach (var name in gain.name == "" ? record.attrGain!.Keys : (IEnumerable<string>)[gain.name])
            {
                if (!values.TryGetValue(name, out var value) || !value.canGrow) continue;
                // Summed, because several gains may reach the same attribute.
                value.summary += add;
                value.total += add;
            }
        }
    }

    /// <summary>A limit above 0 is a maximum, one below 0 a minimum of its size.</summary>
    private void Limit(InfoSkill record)
    {
        foreach (var name in record.attrLimit?.Keys ?? Enumerable.Empty<string>())
        {
            var limit = record.attrLimit!.GetFloat(name);
            if (limit == 0 || !values.TryGetValue(name, out var value)) continue;
            value.limit = Math.Abs(limit);
            // With a limit of 5, a total of 8 becomes 5; with -5, a total of 3 is raised to 5.
            value.total = limit > 0 ? Math.Min(value.total, limit) : Math.Max(value.total, -limit);
        }
    }

    /// <summary>
    /// Empties the entries only; fields such as duration, cooldown and attackCount keep their last
    /// values.
    /// </summary>
    public void Clear() => values.Clear();

    /// <summary>The final value.</summary>
    public float Get(string name, float defaultValue) => values.TryGetValue(name, out var value) ? value.total : defaultValue;

    /// <summary>
    /// An unknown name reads as 0 in each share, whereas Get returns the default of its caller.
    /// </summary>
    private Value Share(string name) => values.GetValueOrDefault(name, none);

    /// <summary>Of the table, with the growth of levels and stars.</summary>
    public float GetBase(string name) => Share(name).basic;

    public float GetBase1(string name) => Share(name).base1;
    public float GetLevelUp1(string name) => Share(name).levelUp1;
    public float GetStarUp1(string name) => Share(name).starUp1;
    public float GetLevelUp(string name) => Share(name).levelUp;
    public float GetStarUp(string name) => Share(name).starUp;
    /// <summary>
    /// Sums percent and special; for the attack count it is the number of attacks added.
    /// </summary>
    public float GetChar(string name) => Share(name).characteristics;
    public float GetCharNormal(string name) => Share(name).percent;
    public float GetSP(string name) => Share(name).statPoints;
    public float GetSA(string name) => Share(name).summary;
    public float GetPowerLeft(string name) => Share(name).powerLeft;
    public float GetSpecialUp1(string name) => Share(name).specialUp1;
    public float GetSpecialAddPercent(string name) => Share(name).specialPercent;
    public float GetSpecial(string name) => Share(name).special;
    /// <summary>
    /// Gives the size without its direction; 0 means that no limit was applied.
    /// </summary>
    public float GetLimit(string name) => Share(name).limit;
}
