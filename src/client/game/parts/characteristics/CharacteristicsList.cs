/*
 * Keeps the characteristics that act on one part and answers what they add up to. The loaders fill
 * charList from XML and affixes, Add and ApplyFromOther put in single ones, and the getters walk
 * the list and sum the matching types. An entry's provider tells the part's own from those of
 * others. Sums are worked out anew at each call from the provider's current level and stars, so
 * nothing needs refreshing when these change. Loading doesn't empty the list, so Clear must come
 * before a reload.
 */
using System.Xml;
using static Game.CharType;

namespace Game;

/// <summary>The characteristics that act on one part, its own and those handed over by others.</summary>
public sealed class CharacteristicsList(ICharProvider p)
{
    /// <summary>
    /// The order shows in the info text: CharInfoBlock.Create starts a new block whenever the
    /// source changes from one entry to the next, so entries of one source should stay together.
    /// </summary>
    public readonly List<Characteristic> charList = [];
    /// <summary>
    /// Entries that the loaders make get this provider; it is also the mark by which ClearOthers
    /// knows the list's own.
    /// </summary>
    public readonly ICharProvider provider = p;

    public Characteristic this[int index] => charList[index];
    public int Count => charList.Count;

    /// <summary>
    /// Drops the part's own entries too, so they must be loaded again afterwards.
    /// </summary>
    public void Clear() => charList.Clear();
    /// <summary>
    /// Run this before others hand over their characteristics again, or each copy from the last
    /// round stays and counts twice.
    /// </summary>
    public void ClearOthers() => charList.RemoveAll(c => c.provider != provider);
    /// <summary>
    /// Neither fitness nor duplicates are checked here; AddIfBorne and Load_Affix ask CharAppliable
    /// first.
    /// </summary>
    public void Add(Characteristic c) => charList.Add(c);

    /// <summary>Takes over a copy, which stays that of its source.</summary>
    public void ApplyFromOther(Characteristic applyChar) => charList.Add(new Characteristic(applyChar));

    /// <summary>
    /// Create empties the list it is handed before filling it, so blocks already in
    /// infoText.charList are dropped.
    /// </summary>
    public void ToInfoText(PartInfoCollector infoText) => CharInfoBlock.Create(infoText.charList, charList, provider);

    /// <summary>
    /// Presence alone decides: an entry with the value 0 still gives true.
    /// </summary>
    public bool GetCharBool(CharType type)
    {
        foreach (var c in charList)
            if (c.type == type) return true;
        return false;
    }

    /// <summary>
    /// None fills the second place and matches nothing as long as no entry has that type; the XML
    /// loaders skip such elements.
    /// </summary>
    public float GetCharGainFloat(CharType typeAdd) => GetCharGain2Float(typeAdd, CharType.None);
    public int GetCharGainInt(CharType typeAdd) => GetCharGain2Int(typeAdd, CharType.None);

    /// <summary>
    /// One test covers both types, so an entry counts once even if type1 and type2 are the same. An
    /// empty list gives 0.
    /// </summary>
    public float GetCharGain2Float(CharType type1, CharType type2)
    {
        var sum = 0f;
        foreach (var c in charList)
            if (c.type == type1 || c.type == type2) sum += c.valueFloat;
        return sum;
    }

    /// <summary>
    /// Each value is cut to a whole number before it is added: two entries of 1.6 give 2, while the
    /// float form gives 3.2.
    /// </summary>
    public int GetCharGain2Int(CharType type1, CharType type2)
    {
        var sum = 0;
        foreach (var c in charList)
            if (c.type == type1 || c.type == type2) sum += c.valueInt;
        return sum;
    }

    /// <summary>
    /// The two overloads differ just in the type of the out argument, so a caller has to spell it
    /// out; out var would be ambiguous.
    /// </summary>
    public void GetCharGain(CharType typeAdd, out float add) => add = GetCharGainFloat(typeAdd);
    public void GetCharGain(CharType typeAdd, out int add) => add = GetCharGainInt(typeAdd);

    /// <summary>In these forms a characteristic counts for the first of the types that it has.</summary>
    public void GetCharGain(CharType typeAdd, CharType typeAddPercent, out float add, out float per) =>
        GetCharGain(typeAdd, typeAddPercent, CharType.None, out add, out per, out _);

    /// <summary>
    /// The discard names its type because two overloads take an int and a float and differ in the
    /// last argument alone. Here float picks the one for a maximum percentage, not the one for DPS.
    /// </summary>
    public void GetCharGain(CharType typeAdd, CharType typeAddPercent, out int add, out float per) =>
        GetCharGain(typeAdd, typeAddPercent, CharType.None, out add, out per, out float _);

    /// <summary>
    /// The sums start from zero and replace whatever the caller's variables held. Through the else
    /// chain an entry adds to a single sum, so if the same type is passed twice the later one stays
    /// 0.
    /// </summary>
    public void GetCharGain(CharType typeAdd, CharType typeAddPercent, CharType typeAddMaxPercent, out float add, out float per,
        out float max)
    {
        add = 0;
        per = 0;
        max = 0;
        foreach (var c in charList)
            if (c.type == typeAdd) add += c.valueFloat;
            else if (c.type == typeAddPercent) per += c.valueFloat;
            else if (c.type == typeAddMaxPercent) max += c.valueFloat;
    }

    /// <summary>
    /// The flat sum is made of whole numbers, each cut before adding, while both percentages keep
    /// their decimals.
    /// </summary>
    public void GetCharGain(CharType typeAdd, CharType typeAddPercent, CharType typeAddMaxPercent, out int add, out float per,
        out float max)
    {
        add = 0;
        per = 0;
        max = 0;
        foreach (var c in charList)
            if (c.type == typeAdd) add += c.valueInt;
            else if (c.type == typeAddPercent) per += c.valueFloat;
            else if (c.type == typeAddMaxPercent) max += c.valueFloat;
    }

    /// <summary>
    /// The third sum is a flat amount here, so it is whole like the first; the type of the last out
    /// argument sets this form apart from the one before.
    /// </summary>
    public void GetCharGain(CharType typeAdd, CharType typeAddPercent, CharType typeDPSAdd, out int add, out float per, out int dpsAdd)
    {
        add = 0;
        per = 0;
        dpsAdd = 0;
        foreach (var c in charList)
            if (c.type == typeAdd) add += c.valueInt;
            else if (c.type == typeAddPercent) per += c.valueFloat;
            else if (c.type == typeDPSAdd) dpsAdd += c.valueInt;
    }

    /// <summary>
    /// Adds to what the array already holds, so the caller clears it when a fresh sum is wanted.
    /// CommonUnitSP1 goes to index 0, and the array must be long enough for the distance from there
    /// to CommonUnitSP5.
    /// </summary>
    public void GetCharSPAdd(int[] sp)
    {
        foreach (var c in charList)
            if (c.type is >= CharType.CommonUnitSP1 and <= CharType.CommonUnitSP5) sp[c.type - CharType.CommonUnitSP1] += c.valueInt;
    }

    /// <summary>Writes what the list gives to one skill into its grant.</summary>
    public void GetCharSkillGain(SkillInfo info)
    {
        // The old gains are wiped before anything else, so a repeated call doesn't pile them up
        // and a grant without a skill is left with none.
        info.levelCharAdd = 0;
        info.starCharAdd = 0;
        info.specialUp = 0;
        info.cdReducePointChar = 0;
        info.attackCountAddChar = 0;
        info.specialAddPercent = 0;
        info.attrAddPercentChar = 0;
        info.durationAddChar = 0;
        if (info.infoSkill is not { } skill) return;
        foreach (var c in charList)
            switch (TypeFor(skill, c))
            {
                // TypeFor has already reduced category and target types to these general ones. The
                // guard then asks whether the skill has the trait at all: a level bonus is lost on
                // a skill that can't level up.
                case SkillLevelAdd when skill.canLevelUp: info.levelCharAdd += c.valueInt; break;
                case SkillCooldownReducePoint when skill.isCooldown: info.cdReducePointChar += c.valueInt; break;
                case SkillAttrAddPercent when skill.canAttrGain: info.attrAddPercentChar += c.valueFloat; break;
                case SkillAttrSpecialAddPercent when skill.canSpecialUp: info.specialAddPercent += c.valueFloat; break;
                case SkillAttrSpecialUp when skill.canSpecialUp: info.specialUp += c.valueInt; break;
                case SkillAttackCountAdd when skill.isAttackCount: info.attackCountAddChar += c.valueInt; break;
                case SkillDurationAdd when skill.isDuration: info.durationAddChar += c.valueFloat; break;
            }
    }

    /// <summary>The type for all skills that a characteristic for some skills amounts to; none when it isn't meant for this one.</summary>
    private static CharType TypeFor(InfoSkill skill, Characteristic c)
    {
        // The subtraction gives the category that a type is meant for. For a skill of category 3,
        // SkillLevelAdd + 3 yields SkillLevelAdd, and SkillLevelAdd + 2 yields None.
        CharType OfCategory(CharType general) => (int)skill.generic.category == c.type - general ? general : None;
        // Each range of category types is paired with its general type, from which the distance is
        // measured; a wrong pair would shift every category. Other types pass unchanged.
        return c.type switch
        {
            >= SkillDamageLevelAdd and <= SkillAttackEffectLevelAdd => OfCategory(SkillLevelAdd),
            >= SkillDamageCooldownReducePoint and <= SkillModifyCooldownReducePoint => OfCategory(SkillCooldownReducePoint),
            >= SkillDamageAttrAddPercent and <= SkillAttackEffectAttrAddPercent => OfCategory(SkillAttrAddPercent),
            > _SkillTargetStart and < _SkillTargetEnd => skill.IsCharTarget(c.target) ? Untargeted(c.type) : None,
            _ => c.type,
        };
    }

    /// <summary>
    /// These pairs must keep step with TargetBears in CharAppliable: a type needs an entry there to
    /// be accepted and one here to have an effect.
    /// </summary>
    private static CharType Untargeted(CharType type) => type switch
    {
        SkillTargetCooldownReducePoint => SkillCooldownReducePoint,
        SkillTargetLevelAdd => SkillLevelAdd,
        SkillTargetAttrAddPercent => SkillAttrAddPercent,
        SkillTargetAttrSpecialUp => SkillAttrSpecialUp,
        SkillTargetAttrSpecialAddPercent => SkillAttrSpecialAddPercent,
        SkillTargetDurationAdd => SkillDurationAdd,
        SkillTargetAttackCountAdd => SkillAttackCountAdd,
        _ => None,
    };

    /// <summary>Adds what the list gives to units that its unit creates, or to all units of the player.</summary>
    public void GetUnitCreateGainAdd(C4UType c4uType, C4UInfo info)
    {
        if (c4uType == C4UType.Target) return;
        // The first type of the band to be read, from which the others are counted; any kind but
        // Create reads the band for all units.
        var first = c4uType == C4UType.Create ? C4UCreateHpAddPercent : C4UAllHpAddPercent;
        // The shift lays that band over the C4UCreate one, so the cases are written once. It works
        // because a type's place after the first is the same in both bands, and a new member must
        // keep it so.
        foreach (var c in charList)
            switch (c.type - first + C4UCreateHpAddPercent)
            {
                // Adds on top of what info holds, so the gains of several lists can be gathered in
                // it; the caller starts with a clean one.
                case C4UCreateHpAddPercent: info.hpAddPercent += c.valueFloat; break;
                case C4UCreateDefenceAddPercent: info.defenceAddPercent += c.valueFloat; break;
                case C4UCreateShieldHpAddPercent: info.shieldHpAddPercent += c.valueFloat; break;
                case C4UCreateShieldDefenceAddPercent: info.shieldDefenceAddPercent += c.valueFloat; break;
                case C4UCreateWeaponAttackAddPercent: info.weaponAttackAddPercent += c.valueFloat; break;
                case C4UCreateSkillLevelAdd: info.skillLevelAdd += c.valueInt; break;
                case C4UCreateCommonLevelAdd: info.levelAdd += c.valueInt; break;
            }
    }

    /// <summary>
    /// Fixed characteristics carry no quality, hence -1. CharInfoBlock shows them under Fix or
    /// Quality depending on the quality of the provider.
    /// </summary>
    public void LoadXml_Fix(XmlElement? fixCharNode, Part part) =>
        Load(fixCharNode, part, nameof(LoadXml_Fix), (element, type) => AddIfBorne(part, Read(element, type, "Fix", -1)));

    /// <summary>Simple units bear everything.</summary>
    public void LoadXml_FixSimple(XmlElement? fixCharNode, Part part) =>
        Load(fixCharNode, part, nameof(LoadXml_FixSimple), (element, type) => Add(Read(element, type, "Fix", -1)));

    /// <summary>Only what the quality of the player's part allows.</summary>
    public void LoadXml_Quality(XmlElement? charNode, DataPart dataPart, Part part) =>
        Load(charNode, part, nameof(LoadXml_Quality), (element, type) =>
        {
            // The quality found by the test is stored with the entry, not the quality of the part
            // itself.
            if (dataPart.QualityTest(dataPart.name, KestXmlUtils.ReadAttrStr(element, "quality", "0+"), out var quality))
                AddIfBorne(part, Read(element, type, "Quality", quality));
        });

    /// <summary>Only what the stars of the player's part have unlocked.</summary>
    public void LoadXml_StarUpUnlock(XmlElement? starUpUnlockCharNode, Part part) =>
        Load(starUpUnlockCharNode, part, nameof(LoadXml_StarUpUnlock), (element, type) =>
        {
            // Locked elements are left out silently. The list doesn't follow later changes of the
            // stars, so it must be loaded again for a new star to unlock more.
            if (!PartBlocks.IsStarUpUnlocked(element, part, 1, out var stars)) return;
            var scope = KestXmlUtils.ReadAttrEnum(element, "scope", CharScope.Self);
            var target = KestXmlUtils.ReadAttrStr(element, "target", "");
            var factor = TopLevelFactor(part);
            var valueBase = KestXmlUtils.ReadAttrFloat(element, "base", 0) * factor;
            var valueLevelUp = KestXmlUtils.ReadAttrFloat(element, "levelUp", 0) * factor;
            // The fixed 0 and 1 and the closing true shut out growth by stars, which have already
            // done their part as the condition. The level still raises the value by valueLevelUp.
            AddIfBorne(part, new Characteristic(
                provider, type, valueBase, valueLevelUp, 0, 1, scope, $"StarUpUnlock.{stars}", part.quality, target, true));
        });

    public void Load_Affix(DataPart dataPart, Part part)
    {
        // A failure is caught for each affix on its own. What that affix had added before it
        // failed stays in the list.
        foreach (var id in dataPart.affixIds)
            try
            {
                Load_Affix(id, dataPart, part);
            }
            catch (Exception failure)
            {
                KestLog.Error($"part[{part.name}] Load_Affix exception:{failure}");
            }
    }

    private void Load_Affix(string id, DataPart dataPart, Part part)
    {
        if (InfoAffix.Get(id) is not { active: true } affix)
        {
            KestLog.Debug($"Load_Affix: affix not found or unactive: {dataPart.id}:{id}");
            return;
        }
        // A skill affix has nothing to add to this list.
        if (affix.isSkill) return;
        if (affix.charType1 == CharType.None) KestLog.Error($"part[{part.name}.{dataPart.id}] give a none-char [{affix.name}]");
        // The characteristics are made for this list's provider, so they count as its own and
        // survive ClearOthers.
        foreach (var c in affix.GetChars(provider))
        {
            // A refusal leaves the method, not just this turn of the loop: entries added before it
            // stay and the rest of the affix is skipped.
            if (!CharAppliable.CanHave(part, c))
            {
                KestLog.Error($"part[{part.name}.{dataPart.id}] cannot apply char[{c.type}][{affix.name}]");
                return;
            }
            Add(c);
        }
    }

    /// <summary>
    /// Shared by the XML loaders: it walks the Characteristic elements and leaves to the lambda
    /// what to read and whether to add.
    /// </summary>
    private static void Load(XmlElement? block, Part part, string loader, Action<XmlElement, CharType> load) =>
        PartBlocks.Load(block, "Characteristic", part, loader, element =>
        {
            // None stands for a missing name, and such an element never reaches the loader's
            // lambda.
            var type = KestXmlUtils.ReadAttrEnum(element, "name", CharType.None);
            if (type != CharType.None) load(element, type);
        });

    /// <summary>
    /// The closing false lets stars raise the value, unlike in LoadXml_StarUpUnlock. A missing
    /// starLevelFactor is 1, so one star adds one level's worth of growth.
    /// </summary>
    private Characteristic Read(XmlElement element, CharType type, string remark, int quality) =>
        new(provider, type, KestXmlUtils.ReadAttrFloat(element, "base", 0), KestXmlUtils.ReadAttrFloat(element, "levelUp", 0),
            KestXmlUtils.ReadAttrFloat(element, "starUp", 0), KestXmlUtils.ReadAttrFloat(element, "starLevelFactor", 1),
            KestXmlUtils.ReadAttrEnum(element, "scope", CharScope.Self), remark, quality,
            KestXmlUtils.ReadAttrStr(element, "target", ""), false);

    private void AddIfBorne(Part part, Characteristic c)
    {
        // A refused characteristic is logged and the loader goes on to the next element.
        if (CharAppliable.CanHave(part, c)) Add(c);
        else KestLog.Error($"part[{part.name}] cannot apply char[{c.type}]");
    }

    /// <summary>Parts of the highest item level of their quality get more from their stars.</summary>
    private static float TopLevelFactor(Part part)
    {
        // The rate is looked up by the part's quality, so the table needs an entry for each
        // quality that reaches this point.
        float rate = ConfigPartGrowth._.StarUpUnlockCharValueAddRate[part.quality];
        var (lowest, highest) = (ConfigPartRandom.IlvlMin(part.quality), ConfigPartRandom.IlvlMax(part.quality));
        // The share of the way from the lowest to the highest level is clamped to 0 to 1 and
        // scales the rate: with a rate of 0.5 the highest level gives 1.5. A rate of 0 or less, or
        // a quality with a single level, leaves the values as they are.
        return rate > 0 && highest != lowest ? 1 + rate * Math.Clamp((part.ilvl - lowest) / (highest - lowest), 0, 1) : 1;
    }
}
