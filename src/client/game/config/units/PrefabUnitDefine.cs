/*
 * Builds ready-made units from XML definitions into the lists of one battle participant.
 * CreateUnitAndParts looks the definition up, enters the unit in the player's list and lets
 * AddParts call back for each place, where MakePart makes the part. Init has to load the
 * definitions first; Find is the lookup that warns about an unknown name.
 */
using System.Xml;

namespace Game;

/// <summary>The units that come with all their parts.</summary>
public static class PrefabUnitDefine
{
    private static Dictionary<string, XmlDocument> _dict = [];

    public static bool Init() => Tables.Load("PrefabUnit", () =>
    {
        _dict = Tables.resources.LoadAllXmlDoc($"{Tables.define}/PrefabUnit");
        return true;
    });

    public static string GetMainFrameName(string prefabUnitName) =>
        KestXmlUtils.ReadAttrStr(Find(nameof(GetMainFrameName), prefabUnitName).Find("/Unit/Root"), "name", "");

    public static List<string> GetAllPrefabUnitsName() => [.. _dict.Keys];

    /// <summary>Makes the unit with all its parts for a participant of a battle; null for an unknown name.</summary>
    public static DataPrefabUnit? CreateUnitAndParts(PlayerData player, string prefabUnitName, int level, int star)
    {
        if (Find(nameof(CreateUnitAndParts), prefabUnitName) is not { } definition) return null;
        // The player's prefabParts and prefabUnits have to be set by now; the "!" does no check at
        // run time.
        var unit = new DataPrefabUnit(player.prefabParts!) { prefabUnitName = prefabUnitName, level = level, star = star };
        player.prefabUnits!.AddInList(unit);
        // Parts are added under the constant Const.PREFAB_UNIT_ID, not an id of this unit, so the
        // id alone can't tell the parts of two prefab units apart.
        unit.AddParts(definition, Const.PREFAB_UNIT_ID, place =>
        {
            // Gives each part the unit's level and star in place of those it was made with; a part
            // that couldn't be made goes back to AddParts as null.
            if (MakePart(place) is not { } part) return null;
            (part.level, part.star) = (level, star);
            return part;
        });
        return unit;
    }

    /// <summary>
    /// The quality attribute counts only for a part made by name, with -1 when it is missing; for a
    /// design it isn't read.
    /// </summary>
    private static DataPart? MakePart(XmlElement place)
    {
        var name = KestXmlUtils.ReadAttrStr(place, "name", "");
        return KestXmlUtils.ReadAttrBool(place, "fromTemplate", false)
            ? InfoPartTemplate.CreatePartData(name)
            : PartRandom.CreatePart_NameQuality(name, KestXmlUtils.ReadAttrInt(place, "quality", -1), -1);
    }

    private static XmlDocument? Find(string operation, string name)
    {
        if (_dict.TryGetValue(name, out var definition)) return definition;
        KestLog.Warning($"PrefabUnitDefine.{operation}: define is not found: {name}");
        return null;
    }
}
