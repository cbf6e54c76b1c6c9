/*
 * Watches the player's turrets on every update and answers the loss of each with one group of
 * three stronger ships on that lane. The flags in isBuildGroup make sure that a lane is helped no
 * more than once.
 */
namespace Game;

/// <summary>Sends the player three ships, once for each lane whose turret has fallen.</summary>
public class MEWaves_HelpPlayer0 : MEWaves
{
    private const int helpers = 3;
    private const int distance = 300;
    private const int levelAdd = 10;

    private readonly bool[] isBuildGroup = new bool[laneCount];

    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        base.OnStart(mission, paramStr);
        // Needs at least three entries in info and replaces their levels: in a mission of level 4
        // they become 14.
        for (var i = 0; i < helpers; i++) info[i].level = mission.level + levelAdd;
    }

    public override void OnUpdate()
    {
        for (var lane = 0; lane < laneCount; lane++)
            if (!isBuildGroup[lane] && QXBattle.GetBaseTurret(0, lane).Living() is not { isAlive: true }) _BuildGroup(lane);
    }

    protected override void _BuildGroup(int lane)
    {
        // Set first, so that the next update does not send the group again.
        isBuildGroup[lane] = true;
        KestMsgScrollManager.ShowSceneMsgWithKey("EventMyWave");
        // The three ships get distances of 0, 300 and 600.
        for (var i = 0; i < helpers; i++)
            QX2BattleMain.instance!.CreateUnit(playerId: 0, info[i], lane, i * distance, center: false, offsetX: 0, mustCreate: false);
    }
}
