/*
 * Builds the part's title and description from localized texts, and its short string and Json from
 * the mode. The player's texts check isValid first and isNameOpen next, since only a known name
 * can be looked up in PartDefine. toJSON writes the whole data when fromData is set, and otherwise
 * only the fields that belong to the mode.
 */
namespace Game;

/// <content>The part in words, for players and for servers.</content>
public partial class RewardPart
{
    private const int kindLineSize = 24;

    public override string nameText => desc;

    public override string desc
    {
        get
        {
            if (!isValid) return KestLocalization.Get("UnknownPartName");
            if (!isNameOpen) return PartText(name);
            // Without a name the kind stands in for it, or the plain word for a part when the kind
            // is open too.
            return randomType == PartRType._Error ? KestLocalization.Get("Part") : KestLocalization.Get("PartRType", $"{randomType}");
        }
    }

    public override string longDesc
    {
        get
        {
            if (!isValid) return KestLocalization.Get("UnknownPartDesc");
            var head = $"{QXUtils.TextColor(desc, qualityColor)}\n";
            if (isNameOpen) return head;
            var kind = $"{KestLocalization.Get("Part")} {KestLocalization.Get("PartSub", $"{PartDefine.GetSub(name)}")} {Own("SubMark")}";
            // Own gives an empty text where a part has none; TrimEnd and Trim then remove the
            // space or line break left over.
            return $"{head}{QXUtils.GetFontSizeStr(AttributeValueFmt.Highlight3(kind.TrimEnd()), kindLineSize)}\n{Own("Desc")}".Trim();
        }
    }

    /// <summary>
    /// For Template the name is that of the part, not of the template, and no bar stands before it.
    /// </summary>
    public override string toSimpleString => mode switch
    {
        RewardPartMode.Random => $"{mode}|{Numbers.Text(quality)}|{name}|{Numbers.Text(cLevel)}",
        RewardPartMode.Special => $"{mode}|{name}|{Numbers.Text(star)}",
        RewardPartMode.Template => $"{mode}{name}",
        _ => $"{mode}",
    };

    public override Json toJSON
    {
        get
        {
            var json = new Json { { "c", $"{clazz}" }, { "q", quality } };
            if (fromData is null) WriteOrigin(json);
            else WriteData(json, fromData);
            return json;
        }
    }

    private void WriteData(Json json, InfoPartData data)
    {
        json.Add("n", name);
        json.Add("pm", nameof(RewardPartMode.Data));
        json.Add("pd", data.ToRewardJson());
    }

    private void WriteOrigin(Json json)
    {
        json.Add("pm", $"{mode}");
        // UserData matches none of these conditions, so its mode is all that is added.
        if (mode is RewardPartMode.Random or RewardPartMode.Special) json.Add("n", name);
        if (mode == RewardPartMode.Random) json.Add("pc", cLevel);
        if (mode == RewardPartMode.Special) json.Add("ps", star);
        if (mode == RewardPartMode.Template) json.Add("pt", templateName);
    }

    private string Own(string topic) => KestLocalization.GetEmptyIfNull(KestLocalization.Core, $"{PartDefine.GetType(name)}{topic}", name);
}
