namespace Game;

/// <summary>The talent techs that a player has learnt.</summary>
public class DataTalentTechList() : DataMirror(dataTarget)
{
    public const string dataTarget = "talentTech";

    /// <summary>Stands before what a tech needs when that is no single tech.</summary>
    private const string classify = "Classify";

    private const string all = "All";

    /// <summary>In the order of their table.</summary>
    public readonly List<DataTalentTech?> techs = [];

    public int techPointLeft;

    /// <summary>Levels have changed since the server last heard of them.</summary>
    public bool dirty;

    private string levelText => string.Concat(techs.Select(tech => Math.Clamp(tech?.level ?? 0, 0, 9)));

    // The text has a digit for each tech.
    protected override void Read(Json data)
    {
        techs.Clear();
        dirty = false;
        foreach (var (place, define) in QXTalentTechDefine.inst.techs.Index())
        {
            techs.PadTo(define.id + 1);
            techs.Put(place, new DataTalentTech { type = define.type });
        }
        foreach (var (place, digit) in (data.text ?? "").Index())
            if (techs[place] is { } tech)
                tech.level = char.IsAsciiDigit(digit) ? digit - '0' : throw new FormatException($"'{digit}' is no level");
    }

    /// <summary>Counts the points that the player has left.</summary>
    public void Check(DataPlayerBase playerBase) => techPointLeft = playerBase.totalTalentTechPoint - GetTechPointUsed();

    /// <summary>Other levels in the answer are a client error; techs that only one side knows don't count.</summary>
    public void CheckData(IKestRequest request) => TakeCheck(request, nameof(CheckData), data =>
    {
        var (theirs, ours) = (data.text ?? "", levelText);
        if (theirs.Zip(ours).Any(levels => levels.First != levels.Second))
            GameClient.SetClientDataLogicError($"DataTalentTechList.CheckData: check fail:[check]: {theirs}\n[local]: {ours}");
    });

    /// <summary>Spends a point; whether the tech may rise is the caller's to mind. The server hears of it with the next push.</summary>
    public void LevelUpTech(QXTalentTechType type)
    {
        dirty = true;
        UnsentEdits.Note();
        if (techs.Find(tech => tech?.type == type) is not { } raised) return;
        raised.level++;
        techPointLeft--;
    }

    /// <summary>Forgets all techs and gives their points back.</summary>
    public void AS_Reset(Json body)
    {
        foreach (var tech in techs) tech?.level = 0;
        Check(QXWorldData.playerBase);
        DP_Save(body);
    }

    public void DP_Save(Json body)
    {
        body.Set(dataTarget, levelText);
        dirty = false;
    }

    public void LazyPush()
    {
        if (dirty && init) DataAPI.TalentTech_Push();
    }

    public int GetTechPointUsed() => techs.Sum(tech => tech?.level ?? 0);

    /// <summary>0 when it isn't learnt.</summary>
    public int GetTech(QXTalentTechType type) => techs.Find(tech => tech?.type == type)?.level ?? 0;

    /// <summary>Whether what the tech needs has been learnt.</summary>
    public bool IsTechEnable(QXTalentTechType type)
    {
        if (QXTalentTechDefine.Get(type) is not { front: not "" } define) return true;
        var front = define.front;
        if (front.StartsWith(classify, StringComparison.Ordinal)) return LevelsOf(front[classify.Length..]) >= define.frontParam;
        if (Enum.TryParse<QXTalentTechType>(front, out var needed)) return GetTech(needed) >= define.frontParam;
        return Unknown(front);
    }

    private int LevelsOf(string branch)
    {
        if (branch == all) return GetTechPointUsed();
        if (Enum.TryParse<QXTalentTechClassify>(branch, out var wanted))
            return techs.Sum(tech => tech is not null && QXTalentTechDefine.Get(tech.type)?.classify == wanted ? tech.level : 0);
        Unknown(branch);
        return 0;
    }

    private static bool Unknown(string name)
    {
        EngineLog.Error($"DataTalentTech: invaild data: {name}");
        return false;
    }

    /// <summary>Adds what learnt techs give to all units.</summary>
    public void SetGlobal(PlayerGlobalChars globalChars)
    {
        foreach (var tech in techs)
            if (tech is { level: > 0 }) QXTalentTechDefine.RunTechCharFunc(tech.type, tech.level, globalChars);
    }
}
