namespace Game;

/// <summary>One part. The reward says how the part comes about, and makes it when it is first needed.</summary>
public partial class RewardPart : RewardBase
{
    public RewardPartMode mode { get; private set; }

    /// <summary>The content level of a random part; below 0 one is drawn.</summary>
    public int cLevel { get; private set; }

    /// <summary>The kind of a random part without a name.</summary>
    public PartRType randomType { get; private set; }

    public int star { get; private set; }
    public string templateName { get; private set; } = "";
    public InfoPartTemplate? fromTemplate { get; private set; }
    public InfoPartData? fromData { get; private set; }
    public DataPartUser? fromUserData { get; private set; }

    /// <summary>Null until it is made.</summary>
    public DataPart? dataPart { get; private set; }

    public override RewardClazz clazz => RewardClazz.Part;

    private bool isNameOpen => mode == RewardPartMode.Random && name == "";

    /// <summary>A part that is rolled; those of special qualities are as their definition has them.</summary>
    public RewardPart Init_Random(int quality, string? name = "", int cLevel = -1, PartRType type = PartRType._Error, int star = 0)
    {
        name ??= "";
        if (name != "" && !Knows(name, nameof(Init_Random))) return this;
        if (quality >= PartQuality.Rare5) return Become(RewardPartMode.Special, name, PartDefine.GetDefaultQuality(name), star);
        randomType = type;
        return Become(RewardPartMode.Random, name, quality, star, cLevel);
    }

    public RewardPart Init_Special(string name, int star = 0)
    {
        if (!Knows(name, nameof(Init_Special))) return this;
        Become(RewardPartMode.Special, name, PartDefine.GetDefaultQuality(name), star);
        if (quality < PartQuality.Rare5) KestLog.Error($"RewardPart.Init_Special: use a random quality={quality}");
        return this;
    }

    public RewardPart Init_Template(string templateName)
    {
        this.templateName = templateName;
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

    public override void Reset() => dataPart = null;

    public override IReward Copy()
    {
        var copy = (RewardPart)base.Copy();
        copy.fromData = fromData?.Clone();
        copy.Reset();
        return copy;
    }

    /// <summary>Fixes the reward to the part that it has made, so that it names the same part when it is stored and read again.</summary>
    public RewardPart ToPreservableMode(bool copyNew = false, bool onlyForRandom = false)
    {
        if (!onlyForRandom || mode == RewardPartMode.Random)
        {
            if (CreateData().dataPart is { } part) return Preserve(part, copyNew ? new RewardPart() : this);
            KestLog.Error($"RewardPart.ToPreservableMode fail, into a valid branch: _isValid={isValid}");
        }
        return copyNew ? (RewardPart)Copy() : this;
    }

    // The best of the rolled qualities has affixes too, which its name alone would lose.
    private RewardPart Preserve(DataPart part, RewardPart target) => quality < PartQuality.Rare5 || PartQuality.IsAdvRandomQuality(quality)
        ? target.Init_Data(new InfoPartData(part))
        : target.Init_Special(name, star);

    private RewardPart Become(RewardPartMode mode, string name, int quality, int star, int cLevel = 0)
    {
        this.mode = mode;
        this.star = star;
        this.cLevel = cLevel;
        Set(name, 1, quality, null);
        GenInfo();
        return this;
    }

    private bool Knows(string part, string operation)
    {
        if (PartDefine.Exists(part)) return true;
        Refuse($"RewardPart.{operation}: PartDefine not found ,name={part}");
        return false;
    }

    private RewardPart Refuse(string reason)
    {
        KestLog.Error(reason);
        isValid = false;
        GenInfo();
        return this;
    }
}
