/*
 * Flies the camera over the field when the battle opens and sends the ships of its last chapter.
 * Prepare starts IntroduceField as a routine beside the script. The Attack chapter calls
 * BeginAttack, which starts GenWave as another routine and returns without waiting for any ships.
 */
namespace Game;

/// <content>The flight of the camera at the beginning, and the attack at the end.</content>
public sealed partial class METutorial_N1
{
    private static readonly ScriptedShips enemies = new(player: 1, level: 1);
    private static readonly ScriptedShips friends = new(player: 0, level: 1);

    private static IEnumerator<Wait> IntroduceField()
    {
        yield return Wait.frame;
        var camera = main.battleCamera!;
        var place = camera.sceneObject;
        var follower = camera.sceneObject.Get<BattleCamera>()!;
        var home = place.position;
        var homeSize = camera.halfHeight;
        follower.enabled = false;
        place.position = new Vector3(0, 900, -1000);
        camera.halfHeight = 1500;
        // The tweens overlap by their delays: the height falls to 300 from second 1 to 3 and
        // reaches home at 4, while the zoom runs from 2 to 5. The wait of 5.5 seconds leaves half
        // a second before the follower takes over.
        Tweens.MoveY(place, 300, 2).Delay(1).Ease(Ease.Linear);
        Tweens.MoveY(place, home.y, 1).Delay(3).Ease(Ease.Linear);
        Tweens.To(camera, seen => seen.halfHeight, (seen, size) => seen.halfHeight = size, homeSize, 3).Delay(2).Ease(Ease.Linear);
        yield return RealSeconds(5.5f);
        follower.enabled = true;
        follower.InitPosition(home);
    }

    private static void BeginAttack()
    {
        Start(GenWave());
        new ScriptedShips(player: 1, level: 10).SendAt([-100, 100], "Alien_Tank");
        KestMsgScrollManager.ShowSceneMsgWithKey("EventMyWave");
        new ScriptedShips(player: 0, level: 3, gap: 0).SendAt([-200, 200], "Human_Boss3", behind: 10);
        building.recoverSpeed = 0.5f;
        building.point = fullPoints;
    }

    private static IEnumerator<Wait> GenWave()
    {
        while (!QXBattle.isGameStop)
        {
            yield return enemies.SendAt([300, 200, 100, -100, -200, -300], "Alien_Fighter");
            yield return enemies.SendAt([-200, -150, -100, 100, 150, 200], "Alien_Cruiser", behind: 50);
            yield return friends.SendAt([150, 100, -100, -150], "Human_SmallTank", behind: 50);
            yield return friends.SendAt([-100, 100], "Human_Factory");
            yield return Wait.Seconds(20);
        }
    }
}
