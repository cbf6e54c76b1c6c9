/*
 * Runs the fast fights when it opens and then shows them row by row. Init has QXCruiseFastFight
 * roll the run, copies its records and leaves the waiting for the server's answer to Await.
 * ShowRow fills a row from those records, and ShowEnd adds the stop row when fewer fights took
 * place than were asked for.
 */
namespace Game;

/// <summary>Settles the fast fights of a cruise fleet, and tells when an enemy has stopped them early.</summary>
public sealed class QXCruiseFastFightMainPanel : FastFightWindow
{
    private const float stopTime = 0.2f;
    /// <summary>
    /// One run can mix kinds of enemies, so the activity call gets this in place of a kind.
    /// </summary>
    private const int anyMode = -1;

    [Authored] public QXCruiseFastFightStopPanel panelFastFightStopRecord = null!;

    public static QXCruiseFastFightMainPanel ShowSubWindow(DataCruiseFleet playerFleet, QXCruiseEnemyInfo curEnemyInfo, int fightCount) =>
        OpenOverPage<QXCruiseFastFightMainPanel>("MessageBoxFastFightCruise").Init(playerFleet, curEnemyInfo, fightCount);

    public QXCruiseFastFightMainPanel Init(DataCruiseFleet playerFleet, QXCruiseEnemyInfo curEnemyInfo, int fightCount)
    {
        BeginWaiting(QXUtils.GetGameModeText(QXGameMode.Cruise, 0, 0));
        panelFastFightStopRecord.Hide();
        var request = QXCruiseFastFight.FastFight(playerFleet, curEnemyInfo, fightCount, out var done);
        recordRewardShow.Clear();
        // The records are complete as soon as FastFight returns, so they can be copied before the
        // server has answered.
        recordRewardShow.AddRange(QXCruiseFastFight.recordRewardShowList);
        Await(request, onGranted: null, onShown: () =>
            KestLuaClient.Call("ActivitySystem.GetBattleRewardList", QXGameMode.Cruise, anyMode, 0, QXCruiseFastFight.stars, done));
        return this;
    }

    protected override void ShowRow(QXFastFightRecordPanel row, int fight) =>
        ((QXCruiseFastFightRecordPanel)row).Show(recordRewardShow[fight], QXCruiseFastFight.fleetNameKeyList[fight]);

    protected override float ShowEnd()
    {
        if (QXCruiseFastFight.realFightCount >= QXCruiseFastFight.requireFightCount) return 0;
        // The stop row takes the number after the last fight: 3 fights out of 5 give #4.
        panelFastFightStopRecord.Show(QXCruiseFastFight.realFightCount + 1);
        return stopTime;
    }
}
