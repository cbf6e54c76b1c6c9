using System.Text;

namespace Game;

/// <content>Holds the saved level to what its number asks for.</content>
public partial class QXEndlessData
{
    public void FixData() => FixData(curLevel);

    /// <param name="strengthLevel">The level whose strength the enemy is to have; after a super start it is not the current one.</param>
    public void FixData(int strengthLevel)
    {
        if (mission is null) return;
        var wasWrong = FixLevel(mission, strengthLevel);
        if (curLevel % 2 == 0 && !HasGiant(mission))
        {
            KestLog.MWarning2(nameof(QXEndlessData), $"FixData(me), check fail: MEBoss, levelId={Numbers.Text(curLevel)}");
            _CreateNewState(curLevel);
            EndlessLevel.SetStrength(mission, strengthLevel);
            wasWrong = true;
        }
        if (wasWrong) Save();
    }

    private static bool HasGiant(QXMissionList.Mission mission) =>
        mission.eventList.Split(';', ',').Any(field => field.StartsWith("Lua_MEPrefabUnit", StringComparison.Ordinal));

    /// <summary>Gives a mission the strength of a level; true when it had another.</summary>
    public bool FixLevel(QXMissionList.Mission mission, int levelId, int diffcult = 0)
    {
        if (BattelCheck(mission, levelId, diffcult, out var found)) return false;
        EndlessLevel.SetStrength(mission, levelId);
        KestLog.MWarning2(nameof(QXEndlessData), $"FixLevel, check fail,msg={found}");
        return true;
    }

    /// <summary>Whether a mission has the strength of a level; the message lists what is wanted and what was found.</summary>
    public bool BattelCheck(QXMissionList.Mission mission, int levelId, int diffcult, out string msg)
    {
        var level = EndlessLevel.StrengthOf(levelId);
        var text = new StringBuilder();
        text.Append(Numbers.culture, $"baseLevel={level}\nbaseStar=0\nunitLevel={level}\nunitStar=0\n");
        text.Append(Numbers.culture, $"mission.baseInfo.level={mission.baseInfo.level}\nmission.baseInfo.star={mission.baseInfo.star}\n");
        text.Append(Numbers.culture, $"mission.level={mission.level}\nmission.star={mission.star}\n");
        foreach (var (index, unit) in mission.units.Index())
            text.Append(Numbers.culture, $"mission.units.{index}={unit.level}:{unit.star}\n");
        msg = text.ToString();
        return (mission.baseInfo.level, mission.baseInfo.star) == (level, 0)
            && (mission.level, mission.star) == (level, 0)
            && mission.units.TrueForAll(unit => (unit.level, unit.star) == (level, 0));
    }
}
