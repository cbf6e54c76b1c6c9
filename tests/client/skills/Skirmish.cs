namespace ClientTests.Skills;

/// <summary>
/// Four ships that stand near the enemy's turret with their guns off. The hero and the foe ahead trade hits that no luck changes, so that
/// whatever differs between two runs is the work of the hero's skill.
/// </summary>
internal sealed class Skirmish
{
    internal const int lane = 0;
    private const float y = 1000;
    private const int toughness = 20;

    private static readonly string[] pointNames =
    [
        "SkillPoint", "Stone", "MissileL", "MissileR", "CirclePoint", "SectorPoint", "SecondaryPoint", "LancePoint", "RayPoint",
        "FlashPoint", "Strafe", "AutoFire", "Summon",
    ];

    private readonly TargetPick pick = new();

    internal SimpleUnit hero { get; }
    internal SimpleUnit friend { get; }
    internal SimpleUnit foe { get; }
    internal SimpleUnit foeBehind { get; }
    internal Unit turret { get; }

    /// <summary>How many more ships have come for the hero's side.</summary>
    internal int arrivals { get; private set; }

    /// <param name="beforeShips">Runs when the battle has begun and its field is empty.</param>
    internal Skirmish(Action? beforeShips = null)
    {
        MissionBattle.BeginQuiet();
        MissionBattle.Run(3);
        beforeShips?.Invoke();
        turret = ((SimpleUnitBase)QXBattle.GetBase(1, lane)!).turret!;
        turret.forbidWeaponTime = 999;
        hero = Place(0, "Human_Cruiser", 0, 0);
        friend = Place(0, "Human_BattleShip", 300, -60);
        foe = Place(1, "Alien_Cruiser", 0, 280);
        foeBehind = Place(1, "Alien_Medic", 0, -280);
        foreach (var name in pointNames) _ = new SceneObject(name + "1", hero.sceneObject);
        QXBattle.onUnitCreatedPlayer0 += (_, _) => arrivals++;
    }

    private static SimpleUnit Place(int player, string name, float x, float ahead)
    {
        var ship = (SimpleUnit)LaneBattle.Send(player, name, lane, y + ahead, QXUnitAI.Stop, nameof(QXUnitAI)).unit;
        ship.ResetPosition(ship.position + new Vector3(x, 0), ship.rotateZ);
        ship.skillList.Clear();
        (ship.hp, ship.curHp) = (ship.hp * toughness, ship.curHp * toughness / 4);
        ship.forbidWeaponTime = 999;
        var plate = ship.sceneObject.GetOrAdd<Armor>();
        (plate.m_myUnit, plate.part) = (ship, ship.part);
        (plate.armor, plate.armorHp) = (20, 150);
        ship.armors = [plate];
        return ship;
    }

    internal static SkillInfo Grant(string record) => new(record, new VirtualPartProperty(1, 0), 0, 0, 0, "");

    internal static Skill Give(SimpleUnit ship, string record)
    {
        var grants = new SkillInfoList();
        grants.skillInfos.Add(Grant(record));
        ship.skillList.Add(ship, ship.part, grants);
        return ship.skillList.Get(record) ?? throw new InvalidOperationException($"{record} gave no skill");
    }

    /// <summary>Usually real damage, which neither defence nor chance lessens.</summary>
    internal void Hit(SimpleUnit from, Unit to, int attack = 100, DamageType type = DamageType.Real)
    {
        var info = new AttackInfo { attack = attack, damageType = type, critAttackAddPercent = 100, srcPart = from.part };
        if (from.isAlive && pick.FromInner(to)) info.AttackOn(pick, from.position, from, from.faction, null);
    }

    internal void TradeHits()
    {
        Hit(hero, foe);
        Hit(hero, turret, 10);
        Hit(foe, hero);
        Hit(foe, friend);
    }

    /// <summary>Takes shield and plate away, so that hits reach the hull.</summary>
    internal static void Strip(SimpleUnit ship)
    {
        ship.armors = [];
        ship.shield!.Deactive(false);
        (ship.shield.curHp, ship.shield.inRepiar) = (0, true);
    }
}
