/*
 * Reads characteristics from XML blocks and affixes and adds them to charList with this list's
 * provider as their source. The XML loaders share Load, which picks out the type, and most of them
 * share Read, which fills in the attributes; AddIfBorne then asks CharAppliable. The remark given
 * here, such as Fix or Quality, is what CharInfoBlock later groups and titles by. No loader
 * empties the list, so loading twice doubles the entries unless Clear comes between.
 */
using System.Xml;

namespace Game;

/// <content>What a part has from its definition and its affixes. What can't be read or borne is logged and left out.</content>
public sealed partial class CharacteristicsList
{
    /// <summary>
    /// The -1 says that the source has no quality of its own.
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
            // A missing attribute is read as 0+. The quality that the test hands back is kept in
            // the characteristic and decides its colour.
            if (dataPart.QualityTest(dataPart.name, KestXmlUtils.ReadAttrStr(element, "quality", "0+"), out var quality))
                AddIfBorne(part, Read(element, type, "Quality", quality));
        });

    /// <summary>Only what the stars of the player's part have unlocked.</summary>
    public void LoadXml_StarUpUnlock(XmlElement? starUpUnlockCharNode, Part part) =>
        Load(starUpUnlockCharNode, part, nameof(LoadXml_StarUpUnlock), (element, type) =>
        {
            // The star count goes into the remark as in StarUpUnlock.3, from which CharInfoBlock
            // prints the part behind the point.
            if (!PartBlocks.IsStarUpUnlocked(element, part, 1, out var stars)) return;
            var scope = KestXmlUtils.ReadAttrEnum(element, "scope", CharScope.Self);
            var target = KestXmlUtils.ReadAttrStr(element, "target", "");
            var factor = TopLevelFactor(part);
            var valueBase = KestXmlUtils.ReadAttrFloat(element, "base", 0) * factor;
            var valueLevelUp = KestXmlUtils.ReadAttrFloat(element, "levelUp", 0) * factor;
            // With no star gain and disableStarUp set, the part's stars don't raise the value
            // again: they act by unlocking it. It still grows with the level, and both base and
            // growth carry the factor.
            AddIfBorne(part, new Characteristic(
                provider, type, valueBase, valueLevelUp, 0, 1, scope, $"StarUpUnlock.{stars}", part.quality, target, true));
        });

    public void Load_Affix(DataPart dataPart, Part part)
    {
        // The try stands inside the loop so that one failing affix doesn't cost the part the
        // others.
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
        // An unknown or inactive affix is passed over with just a debug line.
        if (InfoAffix.Get(id) is not { active: true } affix)
        {
            KestLog.Debug($"Load_Affix: affix not found or unactive: {dataPart.id}:{id}");
            return;
        }
        // Affixes that give a skill add no characteristics here.
        if (affix.isSkill) return;
        // This reports the affix but doesn't stop it; its characteristics are still tried below.
        if (affix.charType1 == CharType.None) KestLog.Error($"part[{part.name}.{dataPart.id}] give a none-char [{affix.name}]");
        foreach (var c in affix.GetChars(provider))
        {
            // The first refusal ends the whole affix: if the second of three is refused, the first
            // stays and the third isn't tried. AddIfBorne, by contrast, drops a single
            // characteristic.
            if (!CharAppliable.CanHave(part, c))
            {
                KestLog.Error($"part[{part.name}.{dataPart.id}] cannot apply char[{c.type}][{affix.name}]");
                return;
            }
            Add(c);
        }
    }

    /// <summary>
    /// The loader's name is handed on to PartBlocks.Load with the part, and each element comes back
    /// to the lambda.
    /// </summary>
    private static void Load(XmlElement? block, Part part, string loader, Action<XmlElement, CharType> load) =>
        PartBlocks.Load(block, "Characteristic", part, loader, element =>
        {
            // An element without a name gets None and is skipped.
            var type = KestXmlUtils.ReadAttrEnum(element, "name", CharType.None);
            if (type != CharType.None) load(element, type);
        });

    /// <summary>
    /// Left out attributes mean no value and no growth, a star factor of 1, the scope Self and no
    /// target.
    /// </summary>
    private Characteristic Read(XmlElement element, CharType type, string remark, int quality) =>
        new(provider, type, KestXmlUtils.ReadAttrFloat(element, "base", 0), KestXmlUtils.ReadAttrFloat(element, "levelUp", 0),
            KestXmlUtils.ReadAttrFloat(element, "starUp", 0), KestXmlUtils.ReadAttrFloat(element, "starLevelFactor", 1),
            KestXmlUtils.ReadAttrEnum(element, "scope", CharScope.Self), remark, quality,
            KestXmlUtils.ReadAttrStr(element, "target", ""), false);

    /// <summary>
    /// A scope other than Self passes this check, since the part hands the characteristic on.
    /// </summary>
    private void AddIfBorne(Part part, Characteristic c)
    {
        if (CharAppliable.CanHave(part, c)) Add(c);
        else KestLog.Error($"part[{part.name}] cannot apply char[{c.type}]");
    }

    /// <summary>Parts of the highest item level of their quality get more from their stars.</summary>
    private static float TopLevelFactor(Part part)
    {
        // With a rate of 0.2 and levels from 10 to 20, level 20 gives 1.2 and level 10 gives 1.
        // The clamp keeps the factor between 1 and 1 + rate, and equal bounds are caught first
        // because they would make the divisor zero.
        float rate = ConfigPartGrowth._.StarUpUnlockCharValueAddRate[part.quality];
        var (lowest, highest) = (ConfigPartRandom.IlvlMin(part.quality), ConfigPartRandom.IlvlMax(part.quality));
        return rate > 0 && highest != lowest ? 1 + rate * Math.Clamp((part.ilvl - lowest) / (highest - lowest), 0, 1) : 1;
    }
}
