/*
 * Makes purchases one step at a time and compares the numbers from FightingValues before and after
 * each. Compare notes a purchase that changes nothing in useless, and the tests assert only at the
 * end, so one run names all such purchases. Ships, turrets and base skills share BuyAll and Train,
 * while parts and stat points go through DesignWith and ValuesOf. The player's records are changed
 * in place, so pilots and research need player.CalcGlobal before values are read, and must be
 * undone before the next one is measured.
 */
namespace ClientTests;

/// <summary>Whatever a player pays for changes a number with which he fights.</summary>
public class PurchaseTests
{
    /// <summary>
    /// Parts are raised to this level too.
    /// </summary>
    private const int highestPilot = 40;
    /// <summary>
    /// Levels from which one more level, a star and the pilots are tried; 10, for example, is
    /// compared with 11.
    /// </summary>
    private static readonly int[] levels = [1, 10, 40];

    /// <summary>
    /// xUnit makes a new instance for each test, so the list starts empty.
    /// </summary>
    private readonly List<string> useless = [];

    private static PlayerData player => QXWorldData.player;

    public PurchaseTests() => MissionBattle.BeginQuiet();

    private static IEnumerable<string> Owned(params GenericType[] kinds) =>
        InfoGenericUnitResearch.researchDict.Values.Where(unit => kinds.Contains(unit.genericType)).Select(unit => unit.name);

    /// <summary>
    /// The comparison is exact: one differing number is enough, whether it rose or fell.
    /// </summary>
    private void Compare(List<float> before, List<float> after, string bought)
    {
        if (before.SequenceEqual(after)) useless.Add(bought);
    }

    [Fact]
    public void LevelsStarsAndPilotsOfShipsAndTurrets()
    {
        foreach (var name in Owned(GenericType.Unit, GenericType.Turret))
        {
            // One ship serves for all levels, since SetLevel with recalc brings its numbers up to
            // date.
            var ship = UnitManager.CreateSimpleUnit(player, name, 1, 0, false);
            BuyAll(name, InfoDriver.GetAllowList(name), (level, star) =>
            {
                ship.SetLevel(level, star, recalc: true);
                return FightingValues.Of(ship);
            });
        }
        Assert.True(useless is [], string.Join(", ", useless));
    }

    [Fact]
    public void LevelsStarsAndPilotsOfBaseSkills()
    {
        foreach (var name in Owned(GenericType.BaseSkill))
        {
            // The skill is put into the fleet because MakePlayerSkill is given no name; its level
            // and star come from the record changed below.
            QXWorldData.fleetInUse.skill = name;
            var record = player.units!.Get(name)!;
            BuyAll(name, InfoDriver.GetSkillAllowList(name), (level, star) =>
            {
                (record.level, record.star) = (level, star);
                return FightingValues.Of(MissionBattle.main.MakePlayerSkill()!);
            });
        }
        Assert.True(useless is [], string.Join(", ", useless));
    }

    /// <summary>
    /// Expects valuesAt to set the given level and star and to return a new list. It changes a
    /// shared object, so plain has to be taken first, and the pilots ask for star 0 again after the
    /// star was tried.
    /// </summary>
    private void BuyAll(string name, List<string> pilots, Func<int, int, List<float>> valuesAt)
    {
        Assert.NotEmpty(pilots);
        foreach (var level in levels)
        {
            var plain = valuesAt(level, 0);
            Compare(plain, valuesAt(level + 1, 0), $"level {level + 1} of {name}");
            Compare(plain, valuesAt(level, 1), $"a star of {name} {level}");
            foreach (var pilot in pilots) Train(pilot, player.units!.Get(name)!, plain, () => valuesAt(level, 0));
        }
    }

    /// <summary>
    /// Puts a new pilot in the first place and raises him to the highest level. The first
    /// comparison is with plain, so hiring him at level 1 must already change something.
    /// </summary>
    private void Train(string name, DataGenericUnitEx unit, List<float> plain, Func<List<float>> values)
    {
        var pilot = new DataDriver { name = name };
        unit.AddInList(pilot);
        (unit.driverInstall[0], unit.slotLevel[0]) = (pilot.id, 1);
        var before = plain;
        for (pilot.level = 1; pilot.level <= highestPilot; pilot.level++)
        {
            // The pilot's level reaches the values only through the player's totals, so these are
            // worked out before each reading.
            player.CalcGlobal();
            var after = values();
            Compare(before, after, $"{name} {pilot.level} of {unit.name} {unit.level}");
            before = after;
        }
        // The first value is what pilots raise besides their own field, so it mustn't hide that this one gains nothing.
        if (pilot.info.charType != CharType.HpAddPercent) Compare(plain[1..], before[1..], $"the field of {name} of {unit.name}");
        // Empties the place and updates the totals, or the next pilot would be compared with a
        // plain list that no longer holds.
        unit.driverInstall[0] = 0;
        player.CalcGlobal();
    }

    [Fact]
    public void LevelsAndStarsOfParts()
    {
        // Each level draws more power, and spare power strengthens skills.
        ConfigPartGrowth._.SkillAttrAddPercentByPowerLeft.value = 0;
        // The file names serve as part names, so a new definition is tested without being listed
        // here.
        foreach (var file in Directory.GetFiles(Path.Combine(Content.folder, "Data/Define/Part")))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            var (design, part) = DesignWith(name);
            var before = ValuesOf(design);
            // The level is raised before the check, so the loop ends at 41. Stepping back to 40
            // makes the star comparable with the last values, which were taken at 40.
            while (++part.level <= highestPilot)
            {
                var after = ValuesOf(design);
                Compare(before, after, $"{name} {part.level}");
                before = after;
            }
            part.level--;
            part.star++;
            Compare(before, ValuesOf(design), $"a star of {name}");
        }
        Assert.True(useless is [], string.Join(", ", useless));
    }

    [Fact]
    public void StatPoints()
    {
        foreach (var level in levels.Skip(1))
            foreach (var hull in new[] { "MF_Mini", "MF_Lancer", "MF_Titan" })
            {
                var (design, _) = DesignWith(hull);
                // The hull isn't in a slot, so its id is added to bring it to the same level as
                // the parts.
                foreach (var part in design.slots.Select(slot => slot.id).Append(design.rootId)) design.parts.all[part].level = level;
                var before = ValuesOf(design);
                // Points go round the stats in turn, four to each, so the later ones are tried on
                // a ship whose other stats have grown too.
                for (var point = 0; point < 4 * StatPoint.statCount; point++)
                {
                    var kind = point % StatPoint.statCount;
                    design.spAdds[kind]++;
                    var after = ValuesOf(design);
                    Compare(before, after, $"point {design.spAdds[kind]} of {kind} on {hull} {level}");
                    before = after;
                }
            }
        Assert.True(useless is [], string.Join(", ", useless));
    }

    /// <summary>A ship with a cannon, a shield and a skill, and this part in its place.</summary>
    private static (DataCustomUnit design, DataPart part) DesignWith(string name)
    {
        var design = CustomUnitTemplateDefine.CreateUnit("Human_Mini1", out _)!;
        design.slots.Clear();
        design.rootId = Own("MF_Titan").id;
        foreach (var (slot, usual) in new[] { ("Cannon1", "Cannon"), ("Shield1", "Shield"), ("Skill1", "PulseEmitter") })
            design.slots.Add(new() { name = slot, id = Own(usual).id });
        // The kind of part decides its slot, and armour goes to the slot that bears the name of
        // its kind. A hull has no slot, which the empty name stands for.
        var part = Own(name);
        var place = PartDefine.GetSub(name) switch
        {
            PartSub.MainFrame => "",
            PartSub.WeaponHeavy => "Cannon1",
            PartSub.WeaponLight => "Gun1",
            PartSub.ShieldGen => "Shield1",
            PartSub.ModuleSkill => "Skill1",
            PartSub.ModuleNormal => "Module1",
            var armor => $"{armor}",
        };
        // The usual part makes way, so a shield under test replaces the one in Shield1. A light
        // weapon takes Gun1 and leaves the cannon where it is.
        design.slots.RemoveAll(slot => slot.name == place);
        if (place == "") design.rootId = part.id;
        else design.slots.Add(new() { name = place, id = part.id });
        return (design, part);
    }

    /// <summary>
    /// A design refers to parts by id, so the new part must be among the player's parts before a
    /// ship is built.
    /// </summary>
    private static DataPart Own(string part)
    {
        var record = PartRandom.CreatePart_DefaultQPI(part)!;
        QXWorldData.parts.AddInList(record);
        return record;
    }

    /// <summary>
    /// Builds the ship anew each time, so that changes to its parts and points count, and frees it
    /// only after the numbers are read.
    /// </summary>
    private static List<float> ValuesOf(DataCustomUnit design)
    {
        var ship = UnitManager.CreateCustomUnit(player, design.id, false);
        var values = FightingValues.Of(ship);
        ship.ForceFree();
        return values;
    }

    [Fact]
    public void Research()
    {
        // They fight without guns, or nearly so.
        string[] unarmed = ["Human_Assassin", "Human_Medic", "Human_Guard", "Human_Carry"];
        foreach (var name in Owned(GenericType.Unit))
        {
            var ship = UnitManager.CreateSimpleUnit(player, name, ConfigMisc._.TechOpenLevelCondition, 0, false);
            foreach (var (type, grant) in QXTechFunc.func)
            {
                // This one brings a build point too.
                if (type == QXTalentTechType.CommonBuildPointInit) continue;
                // Research is for guns if the first value that it raises has a name beginning with
                // "Weapon". It is skipped for unarmed ships, and any research is skipped for ships
                // whose defence type it doesn't cover.
                var isForGuns = $"{grant.chars[0]}".StartsWith("Weapon", StringComparison.Ordinal);
                if (!grant.defenceType.Contains(ship.defenceType) || isForGuns && unarmed.Contains(name)) continue;
                var tech = player.talentTech!.techs.Find(known => known?.type == type)!;
                var before = Learnt();
                for (tech.level = 1; tech.level <= QXTalentTechDefine.Get(type)!.maxLevel; tech.level++)
                {
                    var after = Learnt();
                    Compare(before, after, $"{type} {tech.level} on {name}");
                    before = after;
                }
                // Back to nothing, so that the next research is measured alone; Learnt updates the
                // totals before its first reading.
                tech.level = 0;
            }

            // The player's totals come first, as the ship is recalculated from them.
            List<float> Learnt()
            {
                player.CalcGlobal();
                ship.Recalc();
                return FightingValues.Of(ship);
            }
        }
        Assert.True(useless is [], string.Join(", ", useless));
    }
}
