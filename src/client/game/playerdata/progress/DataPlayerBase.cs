/*
 * Keeps the level and experience that the client counts with, and writes changes into request
 * bodies together with the values they replace. Gains only raise the experience in AS_ExpAdd.
 * CheckLevelUp later works out how many levels that pays for and sends the result through DataAPI,
 * and AS_LevelUp puts such a result into the fields. CheckData compares the level with one that
 * the server answers.
 */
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
    public bool isMaxLevel => level >= ConfigCommon._.PlayerBaseMaxLevel;

    public int GetLevelUpExpRequire() => ExpToLeave(level);
    public string GetLevelUpExpRequireText() => Abbreviated(GetLevelUpExpRequire());
    /// <summary>
    /// Until the level-up is made, exp can exceed the requirement, so the rate is capped at 1; the
    /// inner Max avoids dividing by a requirement of 0.
    /// </summary>
    public float GetExpLevelUpRate() => Math.Min((float)exp / Math.Max(GetLevelUpExpRequire(), 1), 1);
    public string GetExpLevelUpText() => $"{Abbreviated(exp)}/{GetLevelUpExpRequireText()}";

    /// <summary>
    /// Adds experience, which becomes levels later; several adds of one request make one record. False at the last level.
    /// </summary>
    public bool AS_ExpAdd(int expAdd, Json body)
    {
        if (expAdd < 1 || isMaxLevel) return false;
        // An existing record keeps its oldExp, the value before the first add, so this has to run
        // before exp changes.
        var record = body["playerBaseExpAdd"] ?? new Json { { "oldExp", exp } };
        record.Raise("expAdd", expAdd);
        body.Set("playerBaseExpAdd", record);
        exp += expAdd;
        return true;
    }

    public void ASRollback_ExpAdd(int expAdd) => exp -= expAdd;

    public bool AS_LevelUp(int levelAdd, int newExp, Json body)
    {
        // Nothing to add counts as success: newExp is ignored and the body gets no record.
        if (levelAdd < 1) return true;
        body.Set("playerBaseLevelUp", new Json { { "oldExp", exp }, { "oldLevel", level }, { "levelAdd", levelAdd }, { "exp", newExp } });
        level += levelAdd;
        exp = newExp;
        return true;
    }

    /// <summary>Turns enough experience into levels, once the server has answered all else.</summary>
    public bool CheckLevelUp()
    {
        if (GameClient.isInWaiting) return false;
        // Works on copies, as the fields must still hold the old values when AS_LevelUp records
        // them. With 250 at level 3 and requirements of 100 and 120, it reaches level 5 with 30
        // left.
        var (reached, rest) = (level, exp);
        while (reached < ConfigCommon._.PlayerBaseMaxLevel)
        {
            var needed = ExpToLeave(reached);
            // A requirement below 1 ends the climb; otherwise levels without one would be gained
            // for nothing.
            if (needed < 1 || rest < needed) break;
            rest -= needed;
            reached++;
        }
        if (reached == level) return false;
        DataAPI.PlayerBase_LevelUp(reached - level, rest).AddRspSucc(_ => ReportLevel());
        return true;
    }

    private static void ReportLevel()
    {
        if (DataUser.instance is { isNormalUser: true } login) KestAppTool.AnalyticsEvent("UserLevelUp", RoleReport.Describe(login));
    }

    /// <summary>Another level in the answer is a client error.</summary>
    public void CheckData(IKestRequest request) => TakeCheck(request, nameof(CheckData), data =>
    {
        var theirs = data.Int("level");
        if (theirs == level) return;
        GameClient.SetClientDataLogicError(
            $"DataPlayerBase.CheckData: check fail, levelCheck={theirs}&&level={level}&&rsp={request.dataRsp}");
    });

    private static int ExpToLeave(int level) => ConfigCommon._.PlayerBaseLevelExpRequire.GetInt(level, 0);
    private static string Abbreviated(int amount) => new KestAmount(amount).Abbreviate().ToString();

    protected override void Read(Json data)
    {
        level = data.Int("level");
        exp = data.Int("exp");
        talentTechPoint = KestJSONObjectReader.ReadInt(data, "talentTechPoint");
        nickName = KestJSONObjectReader.ReadStr(data, "nickName");
    }
}
