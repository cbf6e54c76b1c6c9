/*
 * Describes one part as a reward, makes it on demand and grants it. An Init method checks the
 * part's name, records the source and ends in Become, which sets the shared fields and the icon; a
 * failed check ends in Refuse, which leaves the reward invalid. CreateData then makes the part by
 * mode and keeps it in dataPart, where AS_ApplyAdd, ASRollback and ToPreservableMode find it.
 * Reset drops that part so that another can be made. The texts and toJSON read the description
 * without making the part.
 */
namespace Game;

/// <summary>One part. The reward says how the part comes about, and makes it when it is first needed.</summary>
public class RewardPart : RewardBase
{
    private const int kindLineSize = 24;

    /// <summary>
    /// Random is the enum's zero value, so a reward without any Init counts as Random.
    /// </summary>
    public RewardPartMode mode { get; private set; }

    /// <summary>The content level of a random part; below 0 one is drawn.</summary>
    public int cLevel { get; private set; }

    /// <summary>The kind of a random part without a name.</summary>
    public PartRType randomType { get; private set; }

    /// <summary>
    /// At 0 a rolled part keeps the star it came with.
    /// </summary>
    public int star { get; private set; }
    /// <summary>
    /// Kept beside name, which holds the name of the template's part; the Json needs the template's
    /// own.
    /// </summary>
    public string templateName { get; private set; } = "";
    public InfoPartTemplate? fromTemplate { get; private set; }
    /// <summary>
    /// Once set, toJSON writes this data whatever the mode.
    /// </summary>
    public InfoPartData? fromData { get; private set; }
    public DataPartUser? fromUserData { get; private set; }

    /// <summary>Null until it is made.</summary>
    public DataPart? dataPart { get; private set; }

    public override RewardClazz clazz => RewardClazz.Part;

    /// <summary>
    /// True until a part is drawn; the texts and the icon can then show no more than the kind.
    /// </summary>
    private bool isNameOpen => mode == RewardPartMode.Random && name == "";

    /// <summary>A part that is rolled; those of special qualities are as their definition has them.</summary>
    public RewardPart Init_Random(int quality, string? name = "", int cLevel = -1, PartRType type = PartRType._Error, int star = 0)
    {
        // Null and an empty name mean the same: one is drawn later. Only a given name is checked.
        name ??= "";
        if (name != "" && !Knows(name, nameof(Init_Random))) return this;
        // From Rare5 up the mode is Special: the definition's quality replaces the given one, and
        // the level and the kind are dropped.
        if (quality >= PartQuality.Rare5) return Become(RewardPartMode.Special, name, PartDefine.GetDefaultQuality(name), star);
        // Must precede Become, whose GenInfo picks the icon by this kind.
        randomType = type;
        return Become(RewardPartMode.Random, name, quality, star, cLevel);
    }

    public RewardPart Init_Special(string name, int star = 0)
    {
        if (!Knows(name, nameof(Init_Special))) return this;
        Become(RewardPartMode.Special, name, PartDefine.GetDefaultQuality(name), star);
        // Checks the definition's quality, which Become has just set. It only logs; the reward
        // stays valid.
        if (quality < PartQuality.Rare5) KestLog.Error($"RewardPart.Init_Special: use a random quality={quality}");
        return this;
    }

    public RewardPart Init_Template(string templateName)
    {
        this.templateName = templateName;
        // Set before the lookup, so that a refused reward still writes its template's name to the
        // Json.
        mode = RewardPartMode.Template;
        fromTemplate = InfoPartTemplate.Get(templateName);
        if (fromTemplate is null) return Refuse($"RewardPart.Init_Template: template not found ,name={templateName}");
        return Knows(fromTemplate.n, nameof(Init_Template)) ? Become(mode, fromTemplate.n, fromTemplate.q, fromTemplate.s) : this;
    }

    public RewardPart Init_Data(InfoPartData data)
    {
        if (!Knows(data.n, nameof(Init_Data))) return this;
        fromData = data;
        return Become(RewardPartMode.Data, data.n, data.q, data.s);
    }

    /// <summary>Another player's part, only to be shown.</summary>
    public RewardPart Init_UserData(DataPartUser part)
    {
        if (!Knows(part.name, nameof(Init_UserData))) return this;
        fromUserData = part;
        return Become(RewardPartMode.UserData, part.name, part.quality, part.star);
    }

    public void GenInfo()
    {
        if (!isValid) image = GoodsIcons.unknown;
        else if (isNameOpen) image = GoodsIcons.AnyPart(randomType);
        else image = GoodsIcons.Part(name);
    }

    /// <summary>
    /// A random reward keeps the name and level it has drawn, so the next CreateData rolls that
    /// named part anew instead of drawing another.
    /// </summary>
    public override void Reset() => dataPart = null;

    public override IReward Copy()
    {
        var copy = (RewardPart)base.Copy();
        // Each needs its own data, or a change made through one would show in the other.
        copy.fromData = fromData?.Clone();
        // The copy must make a part of its own rather than share this one's.
        copy.Reset();
        return copy;
    }

    /// <summary>Fixes the reward to the part that it has made, so that it names the same part when it is stored and read again.</summary>
    public RewardPart ToPreservableMode(bool copyNew = false, bool onlyForRandom = false)
    {
        if (!onlyForRandom || mode == RewardPartMode.Random)
        {
            // CreateData runs on this reward even with copyNew, so a random one gets its name and
            // level here; only the change of mode goes to the new object.
            if (CreateData().dataPart is { } part) return Preserve(part, copyNew ? new RewardPart() : this);
            KestLog.Error($"RewardPart.ToPreservableMode fail, into a valid branch: _isValid={isValid}");
        }
        // Reached when the mode is passed over or no part could be made: the reward goes back
        // unfixed.
        return copyNew ? (RewardPart)Copy() : this;
    }

    // The best of the rolled qualities has affixes too, which its name alone would lose.
    private RewardPart Preserve(DataPart part, RewardPart target) => quality < PartQuality.Rare5 || PartQuality.IsAdvRandomQuality(quality)
        ? target.Init_Data(new InfoPartData(part))
        : target.Init_Special(name, star);

    /// <summary>
    /// Modes other than Random take the default level 0. Set gets no icon, so GenInfo must follow
    /// once the mode and the name are in place.
    /// </summary>
    private RewardPart Become(RewardPartMode mode, string name, int quality, int star, int cLevel = 0)
    {
        this.mode = mode;
        this.star = star;
        this.cLevel = cLevel;
        Set(name, 1, quality, null);
        GenInfo();
        return this;
    }

    /// <summary>
    /// More than a test: an unknown name also makes the reward invalid, so callers need only
    /// return.
    /// </summary>
    private bool Knows(string part, string operation)
    {
        if (PartDefine.Exists(part)) return true;
        Refuse($"RewardPart.{operation}: PartDefine not found ,name={part}");
        return false;
    }

    /// <summary>
    /// Returns the reward itself, so that an Init call can still be chained; callers tell the
    /// failure by isValid.
    /// </summary>
    private RewardPart Refuse(string reason)
    {
        KestLog.Error(reason);
        isValid = false;
        GenInfo();
        return this;
    }

    /// <summary>Makes the part, once.</summary>
    public RewardPart CreateData()
    {
        // Repeated calls keep the part already made, so what was shown is what is granted.
        if (!isValid || dataPart is not null) return this;
        if (mode == RewardPartMode.Random) DrawWhatIsOpen();
        // Special falls to Roll too, with its name and the definition's quality. UserData takes
        // the given object itself.
        dataPart = mode switch
        {
            RewardPartMode.Data => fromData!.Create(),
            RewardPartMode.Template => fromTemplate!.Create(),
            RewardPartMode.UserData => fromUserData,
            _ => Roll(),
        };
        if (dataPart is not null) RaiseToItsStars(dataPart);
        return this;
    }

    public override void AS_ApplyAdd(Json req)
    {
        // Both refusals come before CreateData, so no part is made for them and req stays
        // untouched.
        if (!isValid) GameClient.SetClientVersionNoSupport(name);
        else if (mode == RewardPartMode.UserData) KestLog.Error("RewardPart.AS_ApplyAdd:this reward is UserData, is for show only!");
        else if (CreateData().dataPart is { } part) Give(part, req);
    }

    public override void ASRollback()
    {
        if (dataPart is null) return;
        // Other parts may be installed too, but their ship was not in the grant; only a hull takes
        // its ship along.
        if (dataPart is { type: PartType.MainFrame, isInstalled: true } && QXWorldData.customUnits.Get(dataPart.installOn) is { } unit)
        {
            QXWorldData.customUnits.ASRollback_Add(unit);
            QXWorldData.player.sourceList?.ReloadCustomUnits();
        }
        QXWorldData.parts.ASRollback_Add(dataPart);
    }

    private void DrawWhatIsOpen()
    {
        // A named part needs its level drawn as well, so this stands before the return.
        if (cLevel < 0) cLevel = ConfigCLevel.GetRandom();
        if (name != "") return;
        if (randomType == PartRType._Error) randomType = ConfigPartRandom.RandomGet_RType(quality);
        // With no match the name stays empty, and GenInfo shows the icon of the kind again.
        name = PartRandom.Pick(quality, randomType, cLevel) ?? "";
        GenInfo();
    }

    private DataPart? Roll()
    {
        // May be null; CreateData then skips the level, and AS_ApplyAdd gives nothing.
        var part = PartRandom.CreatePart_NameQuality(name, quality, cLevel);
        if (part is not null && star > 0) part.star = star;
        return part;
    }

    private static void RaiseToItsStars(DataPart part)
    {
        // The least level is looked up by star: if it is 20, a part of level 5 goes to 20 and one
        // of level 30 stays.
        if (ConfigCommon._.PartStarLevelRequire.ElementAtOrDefault(part.star) is { } least) part.level = Math.Max(part.level, least);
        part.CalcMemoryData();
    }

    private static void Give(DataPart part, Json req)
    {
        QXWorldData.parts.AS_Add(part, req);
        if (part.type != PartType.MainFrame) return;
        // A hull never lies in the warehouse: it is a ship, however empty.
        var unit = new DataCustomUnit(QXWorldData.parts)
        {
            nickName = KestLocalization.GetCore("MainFrameDefaultUnitAgent", part.name),
            rootId = part.id,
        };
        QXWorldData.customUnits.AS_Add(unit, req);
        // The ship holds the hull's id as rootId and the hull now holds the ship's, so each leads
        // to the other.
        part.installOn = unit.id;
        QXWorldData.player.sourceList?.ReloadCustomUnits();
    }

    public override string nameText => desc;

    public override string desc
    {
        get
        {
            if (!isValid) return KestLocalization.Get("UnknownPartName");
            if (!isNameOpen) return PartText(name);
            return randomType == PartRType._Error ? KestLocalization.Get("Part") : KestLocalization.Get("PartRType", $"{randomType}");
        }
    }

    public override string longDesc
    {
        get
        {
            if (!isValid) return KestLocalization.Get("UnknownPartDesc");
            var head = $"{QXUtils.TextColor(desc, qualityColor)}\n";
            // Without a name there is no sub kind or description to look up.
            if (isNameOpen) return head;
            var kind = $"{KestLocalization.Get("Part")} {KestLocalization.Get("PartSub", $"{PartDefine.GetSub(name)}")} {Own("SubMark")}";
            return $"{head}{QXUtils.GetFontSizeStr(AttributeValueFmt.Highlight3(kind.TrimEnd()), kindLineSize)}\n{Own("Desc")}".Trim();
        }
    }

    /// <summary>
    /// Data and UserData give only the mode, so this string can't tell two such parts apart.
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

    /// <summary>
    /// Until something is drawn, a Random part may be written with an empty name and a level below
    /// 0, which leaves the draw to whoever reads it.
    /// </summary>
    private void WriteOrigin(Json json)
    {
        json.Add("pm", $"{mode}");
        if (mode is RewardPartMode.Random or RewardPartMode.Special) json.Add("n", name);
        if (mode == RewardPartMode.Random) json.Add("pc", cLevel);
        if (mode == RewardPartMode.Special) json.Add("ps", star);
        if (mode == RewardPartMode.Template) json.Add("pt", templateName);
    }

    /// <summary>
    /// The key joins the part's type and the topic: a type printed as MainFrame with the topic Desc
    /// gives MainFrameDesc.
    /// </summary>
    private string Own(string topic) => KestLocalization.GetEmptyIfNull(KestLocalization.Core, $"{PartDefine.GetType(name)}{topic}", name);
}
