namespace Game;

/// <summary>The commander of a player, and his base.</summary>
public class DataPlayerBase() : DataMirror(dataTarget)
{
    public const string dataTarget = "playerBase";

    public string name = "Human_Base";
    public string nickName = "";
    public int level = 1;
    public int star;

    /// <summary>Experience towards the next level.</summary>
    public int exp;

    /// <summary>Talent points on top of one for each level.</summary>
    public int talentTechPoint;

    public int totalTalentTechPoint => talentTechPoint + level;

    public int GetLevelUpExpRequire() => ConfigCommon._.PlayerBaseLevelExpRequire.GetInt(level, 0);
    public string GetLevelUpExpRequireText() => Abbreviated(GetLevelUpExpRequire());
    public float GetExpLevelUpRate() => Math.Min((float)exp / Math.Max(GetLevelUpExpRequire(), 1), 1);
    public string GetExpLevelUpText() => $"{Abbreviated(exp)}/{GetLevelUpExpRequireText()}";

    private static string Abbreviated(int amount) => new KestAmount(amount).Abbreviate().ToString();

    protected override void Read(Json data)
    {
        (level, exp) = (data.Int("level"), data.Int("exp"));
        (talentTechPoint, nickName) = (KestJSONObjectReader.ReadInt(data, "talentTechPoint"),
            KestJSONObjectReader.ReadStr(data, "nickName"));
    }
}
