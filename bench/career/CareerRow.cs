/*
 * Gathers the battles fought for one mission, in the order they are added, and prints them as one
 * line under the shared heading. The last battle decides whether the mission counts as won and
 * supplies the printed result; those without a star are listed as defeats.
 */
using System.Globalization;

namespace Bench;

/// <summary>What one mission of a career took.</summary>
internal sealed class CareerRow(BattleEnterInfo mission)
{
    internal const string heading =
        "mission kind       enemy tries replays seconds stars level  score   money    pay fuel minute  defeats; news";

    private readonly List<CareerBattle> battles = [];

    /// <summary>What opened or was unlocked on the way.</summary>
    internal readonly List<string> news = [];

    internal int replays;
    internal float minute;
    internal bool isWonIdly;

    internal string label => $"{(mission.diffcult > 0 ? "H" : "")}{mission.id}";
    internal int tries => battles.Count;
    /// <summary>
    /// False while there are no battles too, as the pattern needs a last one with at least one
    /// star.
    /// </summary>
    internal bool isWon => battles is [.., { stars: > 0 }];
    /// <summary>
    /// Throws before the first Add, and so does ToString, as both index the last battle.
    /// </summary>
    internal float seconds => battles[^1].seconds;

    internal void Add(CareerBattle battle) => battles.Add(battle);

    public override string ToString()
    {
        var (last, record) = (battles[^1], QXMissionDefine.Get(mission.mode, mission.id, mission.diffcult));
        var defeats = battles.Where(battle => battle.stars == 0).Select(battle => $"{battle.seconds:0}s");
        // The widths follow the words of the heading, so a change to one needs the same change in
        // the other.
        return string.Create(CultureInfo.InvariantCulture,
            $"{label,7} {record.quest.missionMode,-10} {record.level,5} {tries,5} {replays,7} {seconds,7:0} {last.stars,5} {last.level,5} "
            + $"{last.score,6} {last.money,7} {last.pay,6} {last.fuel,4} {minute,6:0}  "
            + $"{string.Join(' ', defeats)}; {string.Join(' ', news)}");
    }
}
