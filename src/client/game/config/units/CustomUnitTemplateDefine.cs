/*
 * Keeps an XML document for each unit template by name and reads it in two ways: as text and
 * quality to show, and as real parts for the player's own unit. Init has to load the documents
 * before the other methods can find a template. The hull name at /Unit/Root is the key to the
 * texts and the default quality. CreateUnit and CreateMainFrameData make parts through MakePart,
 * while SlotText reads the same attributes of a slot and only describes them.
 */
using System.Xml;

namespace Game;

/// <summary>The units that a player can be given as designs of his own.</summary>
public static class CustomUnitTemplateDefine
{
    private static Dictionary<string, XmlDocument> _dict = [];

    public static bool Init() => Tables.Load(nameof(CustomUnitTemplateDefine), () =>
    {
        _dict = Tables.resources.LoadAllXmlDoc($"{Tables.define}/CustomUnitTemplate");
        return true;
    });

    public static string GetMainFrameName(string name) =>
        KestXmlUtils.ReadAttrStr(_dict.GetValueOrDefault(name).Find("/Unit/Root"), "name", "");

    public static int GetQuality(string name)
    {
        // The default of -1 marks a missing quality, so that 0 stays a value of its own: "0" gives
        // 0, while no attribute or "-2" gives the default quality of the hull.
        var quality = KestXmlUtils.ReadAttrInt(_dict.GetValueOrDefault(name).Find("/Unit/Meta"), "quality", -1);
        return quality >= 0 ? quality : PartDefine.GetDefaultQuality(GetMainFrameName(name));
    }

    public static string GetNameText(string name) => GetMainFrameName(name) is { Length: > 0 } frame
        ? KestLocalization.Format("Default", "RewardCustomUnitNameTextFormat", AgentText(frame))
        : "";

    /// <summary>The hull and a line for each part, in the colours of their qualities.</summary>
    public static string GetDescText(string name)
    {
        var frame = GetMainFrameName(name);
        // Has to come before the indexer below, which throws for an unknown name.
        if (frame == "") return "";
        var frameText = QColor(KestLocalization.GetCore(nameof(PartType.MainFrame), frame), PartDefine.GetDefaultQuality(frame));
        // SlotText gives null for a part that doesn't exist, and OfType drops it, so a bad slot
        // leaves no empty line in the text.
        var slots = string.Join('\n', _dict[name].FindAll("//Slot").Select(SlotText).OfType<string>());
        return KestLocalization.Format("Default", "RewardCustomUnitDescTextFormat", AgentText(frame), frameText, slots);
    }

    /// <summary>The hull of the template as a part that nobody owns; null when it can't be made.</summary>
    public static DataPart? CreateMainFrameData(string name) =>
        _dict.GetValueOrDefault(name)?.FindAll("//Root").Select(MakePart).FirstOrDefault(part => part is not null);

    /// <summary>Makes the unit with all its parts for the signed-in player; null for an unknown name.</summary>
    public static DataCustomUnit? CreateUnit(string name, out List<DataPart>? newParts)
    {
        newParts = null;
        if (!_dict.TryGetValue(name, out var template)) return null;
        var unit = new DataCustomUnit(QXWorldData.parts) { nickName = AgentText(GetMainFrameName(name)) };
        // Goes before AddParts, which is handed unit.id: an id given on entering the list then
        // reaches the parts as well.
        QXWorldData.customUnits.AddInList(unit);
        // A lambda can't capture an out parameter, so made is a second reference to the same list;
        // what the callback adds to it appears in newParts.
        var made = newParts = [];
        unit.AddParts(template, unit.id, place =>
        {
            var part = MakePart(place);
            // A part that couldn't be made is left out of newParts, yet its null is still returned
            // to AddParts.
            if (part is not null) made.Add(part);
            return part;
        });
        return unit;
    }

    /// <summary>
    /// Reads the name as that of a design when fromTemplate is set, and otherwise as that of a
    /// part, made with default quality. A failure is logged here and passed on as null, so callers
    /// have to expect it.
    /// </summary>
    private static DataPart? MakePart(XmlElement place)
    {
        var name = KestXmlUtils.ReadAttrStr(place, "name", "");
        var part = KestXmlUtils.ReadAttrBool(place, "fromTemplate", false)
            ? InfoPartTemplate.CreatePartData(name)
            : PartRandom.CreatePart_DefaultQPI(name);
        if (part is null) KestLog.Warning($"CustomUnitTemplateDefine：part is invalid,create fail:{name}");
        return part;
    }

    /// <summary>
    /// The quality is used directly as an index, so q has to be one that Common.qualityColors
    /// holds.
    /// </summary>
    public static string QColor(string text, int q) => QXUtils.TextColor(text, Common.qualityColors[q]);

    private static string AgentText(string mainFrame) => KestLocalization.GetCore("MainFrameDefaultUnitAgent", mainFrame);

    private static string? SlotText(XmlElement slot)
    {
        var part = KestXmlUtils.ReadAttrStr(slot, "name", "");
        int quality;
        if (KestXmlUtils.ReadAttrBool(slot, "fromTemplate", false))
        {
            if (InfoPartTemplate.Get(part) is not { } template) return Missing("part(design)", part);
            // The slot named a design, but the PartDefine lookups below need a part, so the name
            // is replaced before they run. The quality comes from the design too, not from the
            // part's default.
            part = template.n;
            quality = template.q;
        }
        else
        {
            if (!PartDefine.Exists(part)) return Missing("part", part);
            quality = PartDefine.GetDefaultQuality(part);
        }
        var kind = KestLocalization.Get("PartSub", PartDefine.GetSub(part).ToString());
        return QColor($"{KestLocalization.GetCore(PartDefine.GetType(part).ToString(), part)}({kind})", quality);
    }

    /// <summary>
    /// Its result is null in each case; the return type lets SlotText log and leave in one
    /// statement.
    /// </summary>
    private static string? Missing(string what, string name)
    {
        KestLog.Warning($"CustomUnitTemplateDefine：{what} is invalid,get info fail:{name}");
        return null;
    }
}
