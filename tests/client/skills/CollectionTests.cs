/*
 * Checks the game's real data tables by playing with them: parts, skills, pilots, part sets and
 * talents. File names serve as record names, so several tests cover new records without being
 * edited. Ship tests start a battle, put parts owned by the player into a design, create the ship
 * from it and look at hits, buffs or a text of its fighting values. The battle has to be started
 * first, because parts and designs live in the shared world data.
 */
using System.Text.RegularExpressions;

namespace ClientTests.Skills;

/// <summary>What a player collects works, and tells him what it does.</summary>
[Trait("Category", "GameContent")]
public class CollectionTests
{
    /// <summary>
    /// Looks at the folder itself and not at its subfolders, which is why callers name nested
    /// folders separately.
    /// </summary>
    private static IEnumerable<string> Files(string folder) => Directory.GetFiles(Path.Combine(Content.folder, "Data", folder));
    private static IEnumerable<string> Names(string folder) => Files(folder).Select(path => Path.GetFileNameWithoutExtension(path));

    /// <summary>
    /// Picks parts by a plain text search for the word Weapon in double quotes, so it needs no
    /// running game when the test cases are listed.
    /// </summary>
    public static TheoryData<string> weapons =>
        [.. Names("Define/Part").Where(name => File.ReadAllText($"{Content.folder}/Data/Define/Part/{name}.xml").Contains("\"Weapon\""))];

    /// <summary>
    /// A design refers to parts by id, so the new part has to be in the player's list before a ship
    /// is built from it.
    /// </summary>
    private static DataPart Own(string part)
    {
        var record = PartRandom.CreatePart_DefaultQPI(part)!;
        QXWorldData.parts.AddInList(record);
        return record;
    }

    /// <summary>Puts a weapon or a skill module in the place of the one that the design has of its kind.</summary>
    private static DataPart Fit(DataCustomUnit design, string part)
    {
        var record = Own(part);
        // Whatever is neither a heavy nor a light weapon goes to the skill slot.
        var slot = PartDefine.GetSub(part) switch { PartSub.WeaponHeavy => "Cannon1", PartSub.WeaponLight => "Gun1", _ => "Skill1" };
        // Without this the slot would be listed twice, once with the template's part and once with
        // the new one.
        design.slots.RemoveAll(taken => taken.name == slot);
        design.slots.Add(new() { name = slot, id = record.id });
        return record;
    }

    /// <summary>
    /// The foe stands 100 short of the weapon's own fire distance, so a weapon that reaches 700 is
    /// tried at 600. The test thus follows the data when a range changes.
    /// </summary>
    [Theory]
    [MemberData(nameof(weapons))]
    public void AFittedWeaponIsSeenAndHurtsAsFarAsItReaches(string name)
    {
        MissionBattle.BeginQuiet();
        var design = CustomUnitTemplateDefine.CreateUnit("Human_Mini1", out _)!;
        // Leaves the tested weapon as the only part in a slot, which the check for a single child
        // model relies on.
        design.slots.Clear();
        Fit(design, name);
        var ship = UnitManager.CreateCustomUnit(QXWorldData.player, design.id, false);
        ship.ResetPosition(Vector3.zero, 0);
        ship.Valid();
        var reach = ship.sceneObject.GetInChildren<Weapon>()!.fireDistance;
        var foe = LaneBattle.Send(1, "Alien_Cruiser", 1, reach - 100, QXUnitAI.Stop).unit;
        // Enough hit points to outlast the 12 seconds, so the loss measures the weapon's damage.
        foe.curHp = foe.hp = 100_000;
        MissionBattle.Run(12);
        Assert.NotNull(Assert.Single(ship.model!.childModels).sceneObject.Get<SpriteRenderer>()!.sprite);
        Assert.InRange(foe.hp - foe.curHp, 50, 3000);
    }

    /// <summary>Alone on its lane, the ship chooses for itself where it stops.</summary>
    [Theory]
    [InlineData("Gun", "Alien_BattleShip Alien_Fortress turret")]
    [InlineData("FlakGun", "Alien_BattleShip Alien_Fortress turret")]
    [InlineData("Torch", "Alien_BattleShip Alien_Fortress turret")]
    [InlineData("PulseEmitter", "Alien_BattleShip Alien_Fortress")]
    [InlineData("NovaCore", "Alien_BattleShip Alien_Fortress turret")]
    [InlineData("MS_S_DLMCB", "Alien_BattleShip Alien_Fortress")]
    [InlineData("TorpedoRing", "Alien_BattleShip Alien_Fortress")]
    [InlineData("MS_U_MCircle", "Alien_BattleShip Alien_Fortress")]
    public void AnOwnDesignDrivesUpUntilItsPartReachesTheEnemy(string part, string enemies)
    {
        FiringRange.Begin();
        var design = CustomUnitTemplateDefine.CreateUnit("Human_Mini1", out _)!;
        design.slots.Clear();
        design.rootId = Own("MF_Lancer").id;
        Fit(design, part);
        var turret = QXBattle.GetBaseTurret(1, FiringRange.lane)!;
        // The turret must survive each attack and must not shoot the arriving ship before its part
        // has been tried.
        turret.curHp = turret.hp = 1_000_000;
        turret.forbidWeaponTime = 9999;
        foreach (var name in enemies.Split(' '))
        {
            var foe = name == "turret" ? turret : FiringRange.Dummy(1, 0, name: name);
            var watch = HitWatch.On(foe);
            var ship = MissionBattle.main.CreateCustomUnit(0, design.id, FiringRange.lane, 0, 0)!;
            // Some parts may put a buff on the enemy instead of hitting it, so either counts,
            // provided it comes from this ship.
            bool IsReached() => watch.hits.Any(hit => hit.attacker == ship) || foe.buffList.buffs.Any(buff => buff.srcSkill?.unit == ship);
            Assert.True(FiringRange.RunUntil(IsReached, 45), $"{name}, {Vector2.Distance(ship.position, foe.position)} away");
            // Clears the lane for the next enemy. The turret is left standing, since it was
            // fetched once before the loop.
            ship.Die();
            if (foe != turret) foe.Die();
            MissionBattle.Run(0.5f);
        }
    }

    /// <summary>
    /// The template keeps its other parts here, and level 60 is set on the fitted one before the
    /// ship is created. Gun stays within the supply, Sunspear exceeds it, and the overload shows as
    /// a buff on the ship.
    /// </summary>
    [Theory]
    [InlineData("Gun", false)]
    [InlineData("Sunspear", true)]
    public void ADesignThatDrawsTooMuchPowerIsOverloaded(string part, bool isOverloaded)
    {
        MissionBattle.BeginQuiet();
        var design = CustomUnitTemplateDefine.CreateUnit("Human_Mini1", out _)!;
        Fit(design, part).level = 60;
        Assert.Equal(isOverloaded, UnitManager.CreateCustomUnit(QXWorldData.player, design.id, false).buffList.Has("PowerSupplyOverload"));
    }

    /// <summary>The numbers with which a ship fights.</summary>
    private static string ValuesOf(Unit ship)
    {
        // The result is a single text, so two ships are compared by one equality. A bonus that
        // changes a value not listed here would count as no change.
        var shots =
            from weapon in ship.sceneObject.GetAllInChildren<Weapon>()
            let shot = weapon.attackInfo!
            select (weapon.fireRate, shot.attack, shot.fCritProb, shot.defencePenetration);
        var skills = ship.skillList.skills.Select(skill => skill.attr.Get("attack", 0));
        // A ship without a living shield contributes an empty entry instead of failing.
        var hull = (ship.hp, ship.hpRps, ship.defence, ship.dodge, ship.shield.Living()?.hp, ship.engine.moveSpeed);
        return $"{hull} {string.Concat(shots)} {string.Join(' ', skills)}";
    }

    [Theory]
    [InlineData("Vanguard", "Gun1 Module1 Shield1")]
    [InlineData("Bulwark", "Shield1 ArmorLeft ArmorRight ArmorBack")]
    [InlineData("Storm", "Cannon1 Skill1 Module1")]
    public void AWholeSetIsMoreThanItsParts(string name, string slots)
    {
        MissionBattle.BeginQuiet();
        var set = InfoPartSet.Get(name)!;
        var design = CustomUnitTemplateDefine.CreateUnit("Human_Mini1", out _)!;
        design.slots.Clear();
        design.rootId = Own("MF_Titan").id;
        // Gives the ship a weapon whatever the set contains, so bonuses to attack have something
        // to show on.
        design.slots.Add(new() { name = "Gun2", id = Own("Gun").id });
        // Slots and set parts are paired by position, and Zip drops the surplus of the longer
        // list, so the slots in the test data must follow the order of the set's part list.
        foreach (var (slot, part) in slots.Split(' ').Zip(set.partNameList))
            design.slots.Add(new() { name = slot, id = Own(part.value).id });
        var withBonus = ValuesOf(UnitManager.CreateCustomUnit(QXWorldData.player, design.id, false));
        // Takes the bonus away from the set while the design stays the same, so a difference
        // between the two ships can come only from the bonus.
        set.charList = [];
        Assert.NotEqual(withBonus, ValuesOf(UnitManager.CreateCustomUnit(QXWorldData.player, design.id, false)));
    }

    [Fact]
    public void EveryPilotChangesTheShipThatHeFlies()
    {
        const string ship = "Human_Sapper";
        // Starts a new battle for each pilot and edits the ship's record in the callback. With one
        // driver added the count is 1, which matches its id; with none it is 0 and the seat stays
        // empty. The slot level is 1 in both cases, so it cannot cause the difference.
        static string FlownBy(string? pilot)
        {
            MissionBattle.BeginQuiet(_ =>
            {
                var record = QXWorldData.player.units!.Get(ship)!;
                if (pilot is not null) record.AddInList(new DataDriver { id = 1, name = pilot, level = 20 });
                (record.driverInstall[0], record.slotLevel[0]) = (record.drivers.Count, 1);
            });
            return ValuesOf(LaneBattle.Send(0, ship, 0, 0).unit);
        }
        var alone = FlownBy(null);
        var pilots = InfoDriver.GetAllowList(ship).ToArray();
        // An empty list would let the next check pass without testing anything.
        Assert.NotEmpty(pilots);
        Assert.DoesNotContain(pilots, pilot => FlownBy(pilot) == alone);
    }

    [Fact]
    public void EveryPartCanBeRolledWithTheAffixesOfItsQuality()
    {
        TestGame.Start();
        // Parts whose default quality lies above Peerless4 are left out. Affixes are rolled at
        // random, so each part is tried five times.
        foreach (var name in Names("Define/Part").Where(name => PartDefine.GetDefaultQuality(name) <= PartQuality.Peerless4))
            for (var roll = 0; roll < 5; roll++)
            {
                var record = PartRandom.CreatePart_NameQuality(name, PartQuality.Peerless4, -1)!;
                record.star = 10;
                // The name is part of the compared value so that a failure tells which part it
                // was.
                Assert.Equal((name, 4), (name, record.affixIds.Count));
                // Building the part proves that its affixes can be applied; the object is
                // destroyed at once so that they don't pile up over the loop.
                EngineObject.DestroyNow(Part.CreateSinglePartForShow(record)!.sceneObject);
            }
        // A kind of part for which there are too few suffixes gets prefixes instead, and says so.
        Mistakes.AssertNone(TestLog.warnings.Distinct());
    }

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.ChineseSimplified)]
    public void EverythingHasItsTextsWithAllNumbersFilledIn(Language language)
    {
        // The language has to be set before the start. It is put back right after, because the
        // setting is static and would carry over to later tests.
        TestGame.language = language;
        TestGame.Start();
        TestGame.language = Language.English;
        foreach (var skill in Names("Info/Skill").Select(Skirmish.Grant))
        {
            var text = skill.ToInfoText(true, out var details, true, 0, false, false, true, 1) + details + skill.ToAttrStarUpText();
            // A brace left in the text means that a placeholder got no number.
            Assert.True(skill.IsNameTextVaild() && !text.Contains('{'), $"{skill.name}: {text}");
        }
        // Pairs of text category and key: a part needs a text under its type and another under the
        // type followed by Desc.
        var keys = Names("Define/Part")
            .SelectMany(name => new[] { ($"{PartDefine.GetType(name)}", name), ($"{PartDefine.GetType(name)}Desc", name) })
            .Concat(Enum.GetNames<QXTalentTechType>().SelectMany(name => new[] { ("TalentTech", name), ("TalentTechDesc", name) }))
            .Concat(InfoAffix.GetAll(true).Select(affix => ("Affix", affix.name)));
        Assert.All(keys, key => Assert.NotNull(KestLocalization.GetNullIfNull(KestLocalization.Core, key.Item1, key.Item2)));
        Assert.Empty(TestLog.warnings);
    }

    [Fact]
    public void EverySkillIsGivenToSomebody()
    {
        var tables = Files("Define/SimpleUnit").Concat(Files("Define/Part")).Concat(Files("Define")).Concat(Files("Info"));
        // Splits at everything but letters, digits and underscores, so a name such as MS_S_DLMCB
        // stays one word. The skill files themselves are not searched, or each skill could count
        // as its own user.
        var words = tables.SelectMany(path => Regex.Split(File.ReadAllText(path), @"\W+"));
        // Hazards and the skills of talents are asked for by code, and so are those that only tell of a weapon.
        Assert.All(Names("Info/Skill").Except(words), name => Assert.Matches("^(Event|Tech|DefencePenetration)", name));
    }

    [Fact]
    public void TalentsStrengthenThePlayersShipsAndNotTheEnemys()
    {
        // Buffs are applied to a copy of the attack, so the numbers include them while the
        // weapon's own values stay untouched.
        static (int attack, int defence, float crit, float anti, string skills) Send(int player, string name)
        {
            var ship = (SimpleUnit)LaneBattle.Send(player, name, 0, 0).unit;
            var shot = ship.weapon!.attackInfo!._Copy(0);
            ship.buffList.OnCalcAttackInfo(ship.weapon.attackInfo, shot);
            var skills = string.Join(' ', ship.skillList.skills.Select(skill => skill.name));
            return (shot.attack, ship.defenceBuffAdd, shot.fCritProb, shot.antiList.antiList.Sum(), skills);
        }
        MissionBattle.BeginQuiet();
        var (own, enemy) = (Send(0, "Human_Cruiser"), Send(1, "Alien_Cruiser"));
        // Starts a second battle with each talent at its highest level; the values taken before
        // serve as the baseline.
        MissionBattle.BeginQuiet(_ =>
            QXWorldData.talentTech.techs.ForEach(tech => tech!.level = QXTalentTechDefine.Get(tech.type)!.maxLevel));

        var trained = Send(0, "Human_Cruiser");
        Assert.True(trained.attack > own.attack * 1.2f && trained.defence > 0 && trained.crit > 5 && trained.anti > own.anti, $"{trained}");
        Assert.Contains("TechMissileShooter TechAttackUpWithTime", trained.skills);
        Assert.Contains("TechPerseverance", Send(0, "Human_BattleShip").skills);
        // The enemy's tuple must be equal in all its values, so no talent may leak to the other
        // side.
        Assert.Equal(enemy, Send(1, "Alien_Cruiser"));
        MissionBattle.Run(8);
    }
}
