/*
 * Sets up 60 pairs of ships that face each other and keeps all of them firing for as long as
 * frames are asked for. SetUp has to load the tables before it makes players and ships, and it
 * fills the list of fights that Frame goes through. Frame restores the hit points before it hands
 * over to the base class, so that the ships last and one frame stays comparable with the next.
 */
namespace Bench;

/// <summary>Two rows of ships that shoot at each other without end.</summary>
public sealed class Gunfight : SteadyScene
{
    private const int side = 60;
    private const int columns = 20;

    /// <summary>More shots a second than usual, to fill the field.</summary>
    private const float hurry = 6;

    private static readonly string[] ships = ["Fighter", "Cruiser", "Frigate", "Bomber", "Shootgun", "SmallTank"];

    private readonly List<(Unit unit, Unit target)> fights = [];

    public override string name => "gunfight";
    protected override double? aim => 3;
    protected override string what => $"{side} ships a side that fire without a pause";

    protected override void SetUp()
    {
        LoadTables();
        Common.InitScene(GameState.Battle, "Bench");
        (QXBattle.battleFieldMaxHalfX, QXBattle.battleFieldMaxHalfY) = (3000, 3000);
        var (mine, theirs) = (Player(0, 1), Player(1, 2));
        for (var i = 0; i < side; i++)
        {
            // Columns run from -10 to 9, so x goes from -2000 to 1800, and y is 250, 450 or 650.
            // Negating the whole place for one side and only x for the other puts both ships of a
            // pair at the same x, 500 to 1300 apart.
            var place = new Vector3((i % columns - columns / 2) * 200, 250 + i / columns * 200);
            var (a, b) = (Ship(mine, "Human_", i, -place, 0), Ship(theirs, "Alien_", i, new Vector3(-place.x, place.y), 180));
            // Both directions are listed, so that each ship is healed and fires once a frame.
            fights.AddRange([(a, b), (b, a)]);
        }
    }

    protected override void Frame()
    {
        foreach (var (unit, target) in fights)
        {
            unit.curHp = unit.hp;
            unit.AimTarget(target);
            unit.Fire(FireControl.Hold);
        }
        base.Frame();
    }

    protected override void ReportMore() => Report.Figure("shots in flight", LaneBattle.shots, "");

    private static void LoadTables()
    {
        Assets.Open(content);
        KestResourceManager.Create_Resources(null);
        Common.InitConfig(new SceneObject("Loader").Add<Loader>());
        while (Common.configLoadWait) Engine.Frame(step);
    }

    private static PlayerData Player(int id, int faction)
    {
        var player = new PlayerData();
        player.LoadDefaultComputer(id, faction);
        (player.talentTech, player.units) = (null, null);
        return player;
    }

    private static Unit Ship(PlayerData player, string people, int number, Vector3 place, float angle)
    {
        var ship = UnitManager.CreateSimpleUnit(player, people + ships[number % ships.Length], 1, 0, false);
        ship.ResetPosition(place, angle);
        ship.Valid();
        ship.weapon!.fireRateBuffAdd = hurry;
        return ship;
    }

    private sealed class Loader : Component;
}
