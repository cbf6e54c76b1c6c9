/*
 * Turns a kind of battle and a difficulty into a complete setup of the shared mission 0. Each
 * public method passes its name, its own event and the people of the leading ship to
 * CreateSpecial, which takes level, turret, ships and waves from a table, then sets its own win
 * and lose conditions. The helpers that write into the mission are shared with the pirate battles.
 * Mission 0 must already exist with at least four unit slots, because slots are replaced, not
 * added.
 */
using Lose = Game.MissionLoseQuestType;
using Win = Game.MissionQuestType;

namespace Game;

/// <content>
/// Writes the special battles of the scripts into mission 0. Their difficulty d, from 0 to 4, tells the level; l doesn't count.
/// </content>
public partial class QXMissionList
{
    /// <summary>
    /// Six values, one for each tower; a change of towerCount needs the same change here and in the
    /// rows that callers pass.
    /// </summary>
    private const string towerColumns = "-800/0/800/-800/0/800";
    private const int towerCount = 6;

    /// <summary>
    /// Indexed directly by d, so the order is the difficulty and a d outside 0 to 4 throws.
    /// </summary>
    private static readonly SpecialEnemy[] specialEnemies =
    [
        new(3, "Human_TurretNormal", "Bomber", ["Human_Medic", "Human_BattleShip", "Human_Boss1"],
            middle: ("Human_Boss1/Human_Bomber", "1/3"), flanks: ("Human_Medic/Human_BattleShip", "2/4")),
        new(10, "Human_TurretMissile", "SmallTank", ["Human_Carry", "Human_Guard", "Human_Boss2"],
            middle: ("Human_Boss2/Human_SmallTank", "1/6"), flanks: ("Human_Guard/Human_Carry", "2/4")),
        new(25, "Human_TurretAOE", "Cruiser", ["Human_Tank", "Human_BattleShip", "Human_Boss3"],
            middle: ("Human_BattleShip/Human_Boss3", "2/1"), flanks: ("Human_Tank/Human_Cruiser", "2/7")),
        new(45, "Human_TurretLance", "Flash", ["Human_Flamer", "Human_Factory", "Human_Boss4"],
            middle: ("Human_Boss4/Human_Flash", "1/6"), flanks: ("Human_Flamer/Human_Factory", "5/2")),
        new(70, "Human_TurretFlamer", "Bomber", ["Human_Guard", "Human_Fortress", "Human_Boss5"],
            middle: ("Human_Guard/Human_Boss5", "2/1"), flanks: ("Human_Fortress/Human_Bomber", "3/5")),
    ];

    public void CreateLeave(int l, int d)
    {
        CreateSpecial("Leave", d, "Alien", "MELeave;");
        SetWins((Win.FiveMinutesLive, 90), (Win.TurretLive, 3), (Win.TurretNoDamaged, 2));
        SetLosses((Lose.DestroyBase, 0), seconds: 0);
    }

    public void CreateTower(int l, int d)
    {
        CreateSpecial("Tower", d, "Human", Towers("METower", "Alien_TowerNormal", "450/250/450/800/50/800"));
        SetWins((Win.FiveMinutesLive, 90), (Win.EnemyBossKill, 3), (Win.WinInTime, 120));
        SetLosses((Lose.WinInTime, 180), seconds: 0);
    }

    public void CreateMyTower(int l, int d)
    {
        CreateSpecial("MyTower", d, "Human", Towers("MEMyTower", "Human_TowerNormal", "-250/-250/-250/-650/-650/-650"));
        // Asks for as many towers as the event places, through the same constant.
        SetWins((Win.FiveMinutesLive, 90), (Win.EnemyBossKill, 3), (Win.TowerLive, towerCount));
        SetLosses((Lose.PlayerTowerDead, 2), seconds: 0);
    }

    public void CreateMerchant(int l, int d)
    {
        CreateSpecial("Merchant", d, "Alien", "MELeave;");
        SetWins((Win.MerchantNoPass, 90), (Win.EnemyBossKill, 3), (Win.WinInTime, 240));
        SetLosses((Lose.EnemyMerchantDead, 5), seconds: 480);
    }

    public void CreateMyMerchant(int l, int d)
    {
        CreateSpecial("MyMerchant", d, "Alien", "MEMyMerchant,-300,15,15,-1,Human_Merchant;");
        SetWins((Win.MerchantPass, 15), (Win.EnemyBossKill, 3), (Win.MerchantDead, 2));
        SetLosses((Lose.PlayerMerchantDead, 5), seconds: 480);
    }

    /// <summary>
    /// Leaves the quest alone, so a caller that skipped SetWins or SetLosses would keep the
    /// conditions of the battle before.
    /// </summary>
    private void CreateSpecial(string name, int d, string leadersPeople, string ownEvent)
    {
        var enemy = specialEnemies[d];
        BeginGenerated(name, faction: 0);
        // Fills slots 0 to 3 and leaves slot 4 as it was. For d = 0 and "Alien" the first is
        // Alien_Bomber at level 3; the waves still use the names in the table.
        SetEnemy(enemy.level, [$"{leadersPeople}_{enemy.leader}", .. enemy.others]);
        generated.turret = enemy.turret;
        generated.baseInfo.unitName = humanBase;
        // The parts are joined without a separator, so each must end in ";" itself. The flank
        // ships are sent twice, once for lane 0 and once for lane 2.
        generated.eventList = ownEvent + SingleWave(enemy.middle, "1") + SingleWave(enemy.flanks, "0") + SingleWave(enemy.flanks, "2");
    }

    /// <summary>
    /// For d = 0 the middle gives
    /// "MEWaves_Phalanx_2,Human_Boss1/Human_Bomber,1/3,0,1,35,1,1,no,R;".
    /// </summary>
    private static string SingleWave((string units, string counts) ships, string lane) =>
        Wave(ships.units, ships.counts, x: 0, lane, interval: 35, delay: 1, mostWaves: 1);

    /// <summary>
    /// Repeats the one tower name towerCount times, so that names, columns and rows have equal
    /// lengths.
    /// </summary>
    private static string Towers(string missionEvent, string tower, string rows) =>
        $"{missionEvent},{towerCount},{string.Join('/', Enumerable.Repeat(tower, towerCount))},{towerColumns},{rows};";

    /// <param name="leader">The ship of his first slot, whose people depends on the battle.</param>
    private sealed record SpecialEnemy(
        int level, string turret, string leader, string[] others, (string units, string counts) middle,
        (string units, string counts) flanks);
}
