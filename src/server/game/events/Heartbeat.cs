/*
 * Answers the periodic "common.heart" event of a logged-in role. Beat first refuses outdated
 * games, then gathers the time, today's play time and the counts of new mail and notices.
 */
using static Game.KestJSONObjectReader;

namespace Server;

/// <summary>Tells a game the server's time and what is new, and turns away versions and content that are too old.</summary>
public sealed class Heartbeat(RivalRaids raids, MatchRecords records, ResourceService resources)
{
    public void AddTo(GameEvents events) => events.On("common.heart", Beat);

    private void Beat(GameCall call)
    {
        if (!ReadBool(call.body, "noCheckVersion"))
        {
            Refusal.Unless(IsCurrent(call.body.Text("v")), RspCode.ClientVersionExpired);
            Refusal.Unless(resources.IsCurrent(ReadStr(call.body, "urdataTime")), RspCode.ClientURExpired);
        }
        call.answer.Add("time", DateTime.Now.ToTimestamp());
        call.answer.Add("zoneCheckTime", KestNetworkTime.zoneCheckTime.ToTimestamp());
        call.answer.Add("gameTodayMinute", PlayTime.Count(call.role));
        call.answer.Add("newMailCount", new Mailbox(call.role).unopenedCount);
        // Comes before the count below, so that records it adds are already in this answer.
        raids.CatchUp(call.role);
        call.answer.Add("pvpDefenceNoticeCount", records.CountNotices(MatchMode.cruise, call.role.id));
    }

    /// <summary>
    /// Compares part by part as numbers, so 1.10 is newer than 1.9, but 1.2 is older than 1.2.0.
    /// Text that is no version counts as outdated.
    /// </summary>
    public static bool IsCurrent(string version) => Version.TryParse(version, out var theirs) && theirs >= Version.Parse(QXConst.version);
}
