namespace Game;

/// <summary>The talent techs that a player has learnt.</summary>
public class DataTalentTechList
{
    private const string dataTarget = "talentTech";

    /// <summary>In the order of their table.</summary>
    public readonly List<DataTalentTech?> techs = [];

    public int techPointLeft;

    public bool init { get; private set; }

    /// <summary>Reads a digit for each tech.</summary>
    public void FillData(Json reply) => init |= reply.Read(dataTarget, "DataTalentTechList.FillData", levels =>
    {
        techs.Clear();
        foreach (var (place, define) in QXTalentTechDefine.inst.techs.Index())
        {
            while (techs.Count <= Math.Max(define.id, place)) techs.Add(null);
            techs[place] = new DataTalentTech { type = define.type };
        }
        foreach (var (place, digit) in (levels.text ?? "").Index())
            if (techs[place] is { } tech) tech.level = char.IsAsciiDigit(digit) ? digit - '0' : throw new FormatException($"'{digit}' is no level");
    });

    public void Check(DataPlayerBase playerBase) => techPointLeft = playerBase.totalTalentTechPoint - GetTechPointUsed();
    public int GetTechPointUsed() => techs.Sum(tech => tech?.level ?? 0);

    /// <summary>0 when it isn't learnt.</summary>
    public int GetTech(QXTalentTechType type) => techs.Find(tech => tech?.type == type)?.level ?? 0;

    /// <summary>Adds what learnt techs give to all units.</summary>
    public void SetGlobal(PlayerGlobalChars globalChars)
    {
        foreach (var tech in techs)
            if (tech is { level: > 0 }) QXTalentTechDefine.RunTechCharFunc(tech.type, tech.level, globalChars);
    }
}
