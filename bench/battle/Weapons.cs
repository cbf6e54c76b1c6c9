/*
 * Ranks light and heavy weapons at levels 1 and 30 by the damage they do for their power. Measure
 * takes the part names from the content's files; for each, Try builds a design and has Fire set it
 * against four targets, in a new battle each time. Fire calls Run twice: the first run lets the
 * ship take its place, the second yields the damage. Only common light weapons are held to a
 * limit, by Leader; the others are just printed.
 */
namespace Bench;

/// <summary>
/// Lets each weapon fire alone at ships that stand still, and prints the damage that arrives in a second, at the distance to which a
/// design with this weapon goes.
/// </summary>
public sealed class Weapons : Measurement
{
    private const float frame = 1 / 30f;
    private const int seconds = 30;

    /// <summary>Seconds until the ship has reached its place.</summary>
    private const int approach = 25;
    /// <summary>
    /// So many hit points that the target should outlast a run. Run gives them anew each time and
    /// counts what is missing at the end.
    /// </summary>
    private const int tough = 10_000_000;

    /// <summary>How much more than any other a common light weapon may do against the size that suits it best, for the same power.</summary>
    private const float lead = 1.2f;

    private static readonly int[] levels = [1, 30];

    /// <summary>One of each size that weapons are made against.</summary>
    private static readonly string[] targets = ["Alien_Fighter", "Alien_Bomber", "Alien_Cruiser", "Alien_Tank"];

    public override string name => "weapons";
    internal override bool isTimed => false;
    protected override string what => "damage a second, alone and for 10 power";

    protected override void Measure()
    {
        OnlineGame.Start(content);
        DisplayEffectDetailOption.Apply(DisplayEffectLevel.Low);
        var leaders = new List<string>();
        foreach (var kind in (PartSub[])[PartSub.WeaponLight, PartSub.WeaponHeavy])
            foreach (var level in levels)
            {
                var results = Parts().Where(part => PartDefine.GetSub(part) == kind)
                    .Select(part => Try(part, level)).OrderByDescending(result => result.forPower).ToList();
                Console.WriteLine($"\n{kind}, level {level,-7} {string.Join(' ', targets.Select(target => $"{target[6..],8}"))}  10 power");
                foreach (var result in results) Console.WriteLine(result);
                if (kind == PartSub.WeaponLight) leaders.AddRange(Leader(results.FindAll(result => result.isCommon), level));
            }
        Report.None("common light weapons that surpass all others for their power", leaders);
    }

    /// <summary>
    /// Compares the two best, each by the target that suits it most. With 6.1 for the first and 5
    /// for the second it names the first, as 5 * 1.2 is 6; with 5.9 it names none. At least two
    /// common weapons are needed, as both places are read.
    /// </summary>
    private static IEnumerable<string> Leader(List<Result> common, int level)
    {
        var best = common.OrderByDescending(result => result.bestForPower).Take(2).ToArray();
        if (best[0].bestForPower > best[1].bestForPower * lead) yield return $"{best[0].part} {level}";
    }

    private static IEnumerable<string> Parts() => content.files.Where(file => file.StartsWith("Data/Define/Part/", StringComparison.Ordinal))
        .Select(file => Path.GetFileNameWithoutExtension(file));

    private static Result Try(string part, int level)
    {
        var (design, power) = DesignWith(part, level);
        return new(part, PartDefine.GetDefaultQuality(part) == 0, [.. targets.Select(target => Fire(design, target, level))], power);
    }

    /// <summary>A large hull with nothing but this weapon.</summary>
    private static (DataCustomUnit design, int power) DesignWith(string weapon, int level)
    {
        var design = CustomUnitTemplateDefine.CreateUnit("Human_Mini1", out _)!;
        design.slots.Clear();
        // Own adds each part to the player's parts, and the design refers to it only by id.
        design.rootId = Own("MF_Titan", level).id;
        var part = Own(weapon, level);
        design.slots.Add(new() { name = PartDefine.GetSub(weapon) == PartSub.WeaponLight ? "Gun1" : "Cannon1", id = part.id });
        return (design, part.GetPowerCost(level, star: 0));
    }

    private static DataPart Own(string name, int level)
    {
        var part = PartRandom.CreatePart_DefaultQPI(name)!;
        part.level = level;
        QXWorldData.parts.AddInList(part);
        return part;
    }

    private static float Fire(DataCustomUnit design, string targetName, int level)
    {
        // The same start of both random sources before each fight keeps luck from favouring one
        // weapon over another.
        KestRandom.Reset();
        EngineRandom.Seed(1);
        var enemy = new PlayerData { playerId = 1, faction = 2 };
        var battle = OpenLane.Begin(QXWorldData.player, enemy);
        var ship = UnitManager.CreateCustomUnit(QXWorldData.player, design.id, false);
        var target = UnitManager.CreateSimpleUnit(enemy, targetName, level, 0, false);
        OpenLane.Enter(target, nameof(QXUnitAI_Stone), player: 1, new Vector2(0, -500));
        OpenLane.Enter(ship, nameof(QXUnitAI_Super), player: 0, new Vector2(0, -700))
            .StopAt(QX2BattleMain.designDistance, QX2BattleMain.gunMargin);
        // These 60 seconds cover the 25 of the approach and the 30 that are measured, so the
        // target doesn't shoot back.
        target.forbidWeaponTime = seconds * 2;
        // The damage of the approach is dropped, as the ship is still on its way for a part of it.
        Run(target, approach);
        var damage = Run(target, seconds) / seconds;
        OpenLane.End(battle);
        return damage;
    }

    /// <summary>The damage that the target took.</summary>
    private static float Run(Unit target, int time)
    {
        target.curHp = target.hp = tough;
        // What a shield absorbs would be missing from the result, which is read from the hit
        // points alone.
        if (target.shield != null) target.shield.curHp = target.shield.hp = 0;
        var place = target.position;
        for (var i = 0; i < time / frame; i++)
        {
            QXBattle.UpdateList(null);
            Engine.Frame(frame);
            // Some shots push it away.
            target.ResetPosition(place, 180);
        }
        return tough - target.curHp;
    }

    private sealed record Result(string part, bool isCommon, float[] damage, int power)
    {
        /// <summary>
        /// Damages of 40, 20, 20 and 0 at power 5 average 20 and give 40 for 10 power. The next
        /// property takes the 40 alone and gives 8, for a single point of power.
        /// </summary>
        internal float forPower => damage.Average() / power * 10;
        internal float bestForPower => damage.Max() / power;

        public override string ToString() =>
            $"{part,-13} {(isCommon ? "" : "special"),7} {string.Join(' ', damage.Select(value => $"{value,8:0}"))}  {forPower,8:0.0}";
    }
}
