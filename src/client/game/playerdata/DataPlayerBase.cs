namespace Game;

/// <summary>The commander of a player, and his base.</summary>
public class DataPlayerBase
{
    public string name = "Human_Base";
    public string nickName = "";
    public int level = 1;
    public int star;
    public int exp;

    /// <summary>Talent points on top of one for each level.</summary>
    public int talentTechPoint;

    public bool init { get; private set; }
    public int totalTalentTechPoint => talentTechPoint + level;

    public void FillData(Json reply) => init |= reply.Read("playerBase", "DataPlayerBase.FillData", record =>
    {
        (level, exp) = (record.Int("level"), record.Int("exp"));
        (talentTechPoint, nickName) = (KestJSONObjectReader.ReadInt(record, "talentTechPoint"), KestJSONObjectReader.ReadStr(record, "nickName"));
    });
}
