/*
 * Sets up the two sides of a lane battle from the chosen mission, with index 0 for the player and
 * 1 for the computer. MakeSides runs the steps in a fixed order: player records first, then the
 * base hulls that belong to them, then each side's build list and base skill, which is mounted on
 * its hull. Missing bases, turrets and skills are logged and replaced or left out, so that the
 * setup goes on. ApplyTechs is a step of its own and adds the player's talent bonuses to
 * player0Building.
 */
namespace Game;

/// <content>Builds both sides: who they are, their bases, what they can build, and their base skills.</content>
public partial class QX2BattleMain
{
    /// <summary>
    /// OnAutoBuildChange compares this many leading entries of autoBuildSlot to see whether the
    /// simple ships changed, so both uses must mean the same slots.
    /// </summary>
    private const int fleetSlots = 4;
    private const int enemySlots = 3;
    private const string defaultBase = "Human_Base";
    private const string defaultTurret = "Human_TurretNormal";

    /// <summary>
    /// The order matters: MakeBases reads QXBattle.player0 and player1 after InitPlayer, and
    /// MakeSkill reads the hulls that MakeBases fills.
    /// </summary>
    private void MakeSides(QXMissionList.Mission md)
    {
        MakePlayers(md);
        MakeBases(md);
        MakePlayerSide();
        MakeEnemySide(md);
    }

    private static void MakePlayers(QXMissionList.Mission md)
    {
        var enemy = new PlayerData();
        enemy.LoadDefaultComputer(1, md.faction);
        QXBattle.InitPlayer(QXWorldData.player, enemy);
        QXWorldData.player.ClearPrefab();
        QXWorldData.player.CalcGlobal();
        enemy.CalcGlobal();
    }

    private void MakeBases(QXMissionList.Mission md)
    {
        var template = KestResourceLoad.LoadAsset<SceneObject>("Prefab/BattleQX/BaseHull")!;
        for (var i = 0; i < baseHulls.Length; i++)
        {
            baseHulls[i] = SceneObject.Instantiate(template).Get<BaseHull>()!;
            baseHulls[i].name = nameof(BaseHull);
        }
        var own = QXWorldData.playerBase;
        var turret = QXWorldData.fleetInUse.GetTurret(QXWorldData.units) ?? MissingTurret();
        baseHulls[0].Init(QXBattle.player0!, BaseOrDefault(own.name), own.level, own.star, turret.name, turret.level, turret.star);
        baseHulls[1].Init(QXBattle.player1!, BaseOrDefault(md.baseInfo.unitName), md.level, md.star, md.turret, md.level, md.star);
    }

    /// <summary>
    /// Looks the name up among the unit definitions and keeps it only if there is an entry, so
    /// BaseHull.Init gets either a defined name or the default.
    /// </summary>
    private static string BaseOrDefault(string name)
    {
        if (SimpleUnitDefine.GetItem(name) is not null) return name;
        KestLog.Error($"There is no base {name}; {defaultBase} takes its place");
        return defaultBase;
    }

    /// <summary>Without turrets a base couldn't be destroyed.</summary>
    private static DataGenericUnit MissingTurret()
    {
        KestLog.Error($"The fleet has no turret that the player owns; {defaultTurret} takes its place");
        return new DataGenericUnit(defaultTurret, 1, 0);
    }

    private void MakePlayerSide()
    {
        var fleet = QXWorldData.fleetInUse;
        for (var slot = 0; slot < fleetSlots; slot++)
        {
            player0Building.AddUnitInfo(fleet.GetUnit(QXWorldData.units, slot));
            // The slot number is also the index in the build list, which holds only if AddUnitInfo
            // has run once for each earlier slot.
            if (player0Building.IsSkillPointUnit(slot)) autoBattleUnits2.Add(slot);
            else autoBattleUnits1.Add(slot);
        }
        player0Building.SetCustomUnit(fleet.customUnits);
        player0Skill = MakePlayerSkill();
        player0Building.Init(
            playerId: 0, QXConst.battlePlayerInitPoint, QXConst.battlePlayerPointRecoverSpeed,
            initSkillPoint: 10, QXConst.battlePlayerSkillPointRecoverSpeed, player0Skill, rocoverScaleOnBoss: 1);
    }

    /// <summary>
    /// Gives null in three cases: no skill is chosen, the chosen one isn't owned, or MakeSkill
    /// can't make it. Only the first is silent.
    /// </summary>
    internal BaseSkill? MakePlayerSkill()
    {
        var fleet = QXWorldData.fleetInUse;
        if (fleet.skill == "") return null;
        if (fleet.GetSkill(QXWorldData.units) is not { } owned)
        {
            KestLog.Error($"The fleet's base skill {fleet.skill} isn't owned");
            return null;
        }
        var property = new VirtualPartProperty(owned.level, owned.star);
        property.ApplyGlobalChar(QXBattle.player0!, owned.name);
        var info = new SkillInfo(owned.name, property, BaseSkillLevelAdd(), 0, -1, "");
        property.charList.GetCharSkillGain(info);
        return MakeSkill(0, info);
    }

    private static int BaseSkillLevelAdd() => QXWorldData.units.GetLevelUpAddForBaseSkill(QXWorldData.fleetInUse.skill);

    private void MakeEnemySide(QXMissionList.Mission md)
    {
        // Take comes before the test for empty entries, so an empty one among the first three uses
        // up its place and a fourth unit doesn't move up.
        foreach (var unit in md.units.Take(enemySlots))
            if (!QXMissionList.Mission.IsEmpty(unit)) enemy1Building.AddUnitInfo(unit);
        // No unit of the computer may cost less than 1 point: a cost of 0 becomes 1, and 5 stays
        // 5.
        for (var i = 0; i < enemy1Building.unitBuildPoint.Count; i++)
            enemy1Building.unitBuildPoint[i] = Math.Max(enemy1Building.unitBuildPoint[i], 1);
        if (md.skill != "") enemy1Skill = MakeSkill(1, new SkillInfo(md.skill, new VirtualPartProperty(md.level, md.star), 0, 0, -1, ""));
        enemy1Building.Init(
            playerId: 1, md.build.initPoint, md.build.pointRecoverSpeed,
            initSkillPoint: 0, QXConst.battleEnemySkillPointRecoverSpeed, enemy1Skill, md.build.rocoverScaleOnBoss);
    }

    private BaseSkill? MakeSkill(int player, SkillInfo info)
    {
        // The type pattern catches both null and a skill of another kind. The hull of this player
        // must exist already.
        if (SkillFactory.Create(info, baseHulls[player].midBase, baseHulls[player].midBasePart, true) is not BaseSkill skill)
        {
            KestLog.Error($"{info.name} is no base skill, or couldn't be made; then a warning before this tells why");
            return null;
        }
        skill.playerId = player;
        skill.ApplySkillAttrToUnitAttr();
        return skill;
    }

    private void ApplyTechs()
    {
        player0Building.techRecoverSpeedAdd = TechValue(QXTalentTechType.CommonBuildPointRecoverAdd, tech => tech.value3);
        player0Building.techSkillRecoverSpeedAdd = TechValue(QXTalentTechType.CommonSkillPointRecoverAdd, tech => tech.value2);
        // The fraction is dropped after multiplying: a value of 0.5 with a tech result of 3 gives
        // 1.5 and adds 1 point.
        player0Building.point += Numbers.Truncate(TechValue(QXTalentTechType.CommonBuildPointInit, tech => tech.value2));
    }

    /// <summary>
    /// A tech without a definition counts as 0, so its bonus simply vanishes.
    /// </summary>
    private static float TechValue(QXTalentTechType type, Func<InfoTalentTech, float> value) =>
        QXTalentTechDefine.Get(type) is { } tech ? value(tech) * QXWorldData.talentTech.GetTech(type) : 0;
}
