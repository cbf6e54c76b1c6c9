/*
 * Brings units into the battle, and sets up both sides before that. The methods for lane units
 * check with IsOpen before they build anything, then give the ship its lane, position and AI
 * through Appear or Place, and hand it to QXBattle.AddUnit. Appear may shift a ship behind others
 * and holds it until its effect ends, while Place uses the position as it is. MakeSides has to run
 * first, because each AI is initialised with a base of the opposing hull, baseHulls[1 - playerId].
 * A null result means that no unit came.
 */
namespace Game;

/// <content>Both sides: who they are, their bases, what they can build, and how their units come into the battle.</content>
public partial class QX2BattleMain
{
    /// <summary>The depth at which units of mission events appear, so that bought ones are drawn over them.</summary>
    private const float eventDepth = 0.5f;

    /// <summary>
    /// Added to the yOffset of CreateUnitME, so an event unit with yOffset 0 starts 25 behind the
    /// line.
    /// </summary>
    private const float eventOffset = 25;
    /// <summary>
    /// The AI is created by its class name; nameof keeps this text in step when the class is
    /// renamed. It serves prefab units, and custom units without a config.
    /// </summary>
    private const string superAI = nameof(QXUnitAI_Super);

    /// <summary>The distance from an enemy's edge at which own designs stop.</summary>
    internal const float designDistance = 700;

    /// <summary>Guns measure to the middle of their target, which lies farther away, and some sit far back on the hull.</summary>
    internal const float gunMargin = 350;

    /// <summary>
    /// MakePlayerSide reads exactly these slots of the fleet, and the slot number becomes the place
    /// in the player's build list.
    /// </summary>
    private const int fleetSlots = 4;
    private const int enemySlots = 3;
    private const string defaultBase = "Human_Base";
    private const string defaultTurret = "Human_TurretNormal";

    private static bool isTutorial => gameMode == QXGameMode.Tutorial;

    /// <summary>A bought unit, at the start of a lane; none when there is no room for it.</summary>
    /// <param name="offsetY">How far behind the start line.</param>
    /// <param name="center">In the middle of the lane.</param>
    /// <param name="offsetX">Else here; with 0 where the fewest units are.</param>
    public Unit? CreateUnit(int playerId, DataGenericUnit info, int channel, float offsetY, bool center, float offsetX, bool mustCreate) =>
        CreateUnit(playerId, info, channel, offsetY, center, offsetX, mustCreate, RoleOf(info.name).ai);

    /// <summary>Builds a unit with another AI than its own, or for another one, which strengthens it.</summary>
    internal Unit? CreateUnit(
        int playerId, DataGenericUnit info, int channel, float offsetY, bool center, float offsetX, bool mustCreate, string ai,
        Unit? creator = null)
    {
        // The limit for bought units is measured against the statistics' enemy1NoBossPoint, while
        // event units are measured against the number of ships on the lanes. With mustCreate
        // neither limit is asked.
        if (!mustCreate && IsFull(playerId, info.name, QXBattle.statistics!.enemy1NoBossPoint)) return null;
        // The lane is checked first, so no ship is built and then left over when the lane is
        // invalid or the battle is decided.
        if (!IsOpen(channel) || MakeSimple(playerId, info, creator) is not { } unit) return null;
        // Here offsetX is a position on the field and not a distance from the lane's middle,
        // unlike xoffset in CreateUnitME.
        var x = center ? QXBattle.channelPosX[channel] : offsetX;
        // Exactly 0 is the signal to let PickX choose a strip. This needs the finished unit,
        // because a very large one prefers the middle strip.
        if (!center && offsetX == 0) x = PickX(playerId, channel, unit);
        Appear(unit, channel, new Vector3(x, StartY(playerId, offsetY)), ai, RoleOf(info.name).buildPoint);
        if (playerId == 1 && !isTutorial) unit.sceneObject.GetOrAdd<QXItemDropper>();
        return unit;
    }

    /// <summary>A unit that a mission event sends.</summary>
    public Unit? CreateUnitME(int playerId, DataGenericUnit info, int way, float xoffset, float yOffset, bool mustCreate)
    {
        if (!mustCreate && IsFull(playerId, info.name, CountOnLanes(1))) return null;
        if (!IsOpen(way) || MakeSimple(playerId, info) is not { } unit) return null;
        var half = QXConst.battleQXmoveChannelHalfWidth;
        // A sideways offset beyond half the lane's width is cut to its edge, so the event can't
        // put the middle of a ship on a neighbouring lane.
        var x = QXBattle.channelPosX[way] + Math.Clamp(xoffset, -half, half);
        var (ai, buildPoint) = RoleOf(info.name);
        Appear(unit, way, new Vector3(x, StartY(playerId, eventOffset + yOffset), eventDepth), ai, buildPoint);
        if (playerId == 1) unit.sceneObject.GetOrAdd<QXItemDropper>();
        return unit;
    }

    /// <summary>
    /// For prefab units there is no limit on the field, and xoffset isn't clamped, so the caller
    /// must keep it within the lane. The -1 for buildPoint is the same value that RoleOf gives to
    /// bosses and to units without a config.
    /// </summary>
    public Unit? CreatePrefabUnit(int playerId, DataGenericUnit info, int way, float xoffset, float yOffset)
    {
        if (!IsOpen(way) || MakePrefab(playerId, info) is not { } unit) return null;
        Appear(unit, way, new Vector3(QXBattle.channelPosX[way] + xoffset, StartY(playerId, yOffset), eventDepth), superAI, buildPoint: -1);
        GiveLaneBuffs(unit);
        if (playerId == 1) unit.sceneObject.GetOrAdd<QXItemDropper>();
        return unit;
    }

    /// <summary>
    /// Puts one of the player's own designs on a lane. Unlike in CreateUnit, offsetX is used as it
    /// is, so 0 means x = 0 and no strip is searched.
    /// </summary>
    public CustomUnit? CreateCustomUnit(int playerId, int customUnitId, int channel, float offsetY, float offsetX)
    {
        if (!IsOpen(channel)) return null;
        var unit = UnitManager.CreateCustomUnit(QXBattle.players![playerId], customUnitId, false);
        if (UnitManager.IfSound(unit) == null) return null;
        if (unit.shield != null) unit.shield.Deactive(false);
        // A config may name an AI for the design; without a config or without a name in it, the
        // super AI takes over.
        var aiName = QXUnitConfigDefine.Get(unit.unitName)?.ai ?? superAI;
        var ai = Appear(unit, channel, new Vector3(offsetX, StartY(playerId, offsetY)), aiName, buildPoint: -1);
        // StopAt needs the AI that Appear has just created and initialised, so it can't move
        // further up.
        ai.StopAt(designDistance, gunMargin);
        GiveLaneBuffs(unit);
        if (playerId == 1 && !isTutorial) unit.sceneObject.GetOrAdd<QXItemDropper>();
        return unit;
    }

    /// <summary>A unit that drives onto the field from anywhere, after a delay that the play speed doesn't shorten.</summary>
    public Unit? CreateUnitSpecialPosition(int playerId, DataGenericUnit info, int channel, float x, float y, float delayEnter)
    {
        if (!IsOpen(channel) || MakeSimple(playerId, info) is not { } unit) return null;
        var (aiName, buildPoint) = RoleOf(info.name);
        // Place instead of Appear: the coordinates are kept even if other ships are there, and no
        // appearing effect holds the unit back.
        var ai = Place(unit, channel, new Vector3(x, y), aiName, buildPoint);
        ai.isEntered = false;
        // The orders to enter and move are pushed by a routine on the AI. Until the delay is over
        // the unit is on the field with isEntered false.
        Enter(ai, delayEnter);
        QXBattle.AddUnit(unit, ai);
        return unit;
    }

    /// <summary>
    /// Combines a free position with the appearing effect: the unit holds still under InitStop, and
    /// the delay begins only when the effect has ended.
    /// </summary>
    public Unit? CreatePrefabUnitSpecialPosition(int playerId, DataGenericUnit info, int channel, float x, float y, float delayEnter)
    {
        if (!IsOpen(channel) || MakePrefab(playerId, info) is not { } unit) return null;
        var ai = Place(unit, channel, new Vector3(x, y), superAI, buildPoint: -1);
        ai.isEntered = false;
        ai.PushCmd(QXUnitAI.InitStop, 0);
        unit.AppearEffect(() =>
        {
            // Once the outcome is decided, its order to stand still comes first.
            if (!QXBattle.isGameStop) ai.ClearCmd();
            Enter(ai, delayEnter);
            // Set as soon as the effect ends, without waiting for delayEnter, which only holds
            // back the orders to enter and move.
            ai.isEntered = true;
            unit.Valid();
        });
        QXBattle.AddUnit(unit, ai);
        return unit;
    }

    /// <summary>A unit beside the lanes, which the caller places and commands.</summary>
    public QXUnitAI? CreateUnitOther(int playerId, string name, int level, int star, Type ai) =>
        QXBattle.isGameStop ? null : AddOther(MakeSimple(playerId, new DataGenericUnit(name, level, star)), ai);

    /// <summary>
    /// The same as CreateUnitOther for a prefab unit. There is no lane to check, so only a decided
    /// battle prevents it.
    /// </summary>
    public QXUnitAI? CreatePrefabUnitOther(int playerId, string name, int level, int star, Type ai) =>
        QXBattle.isGameStop ? null : AddOther(MakePrefab(playerId, new DataGenericUnit(name, level, star)), ai);

    /// <summary>
    /// Channel -1 marks a unit that belongs to no lane, so the AI gets the middle base of the other
    /// side rather than a lane's base. No effect or routine follows, which is why isEntered and
    /// Valid are set here at once.
    /// </summary>
    private QXUnitAI? AddOther(Unit? unit, Type aiClass)
    {
        if (unit == null) return null;
        unit.channel = -1;
        var ai = QXUnitAI.Create(unit, aiClass);
        ai.buildPoint = 0;
        ai.Init(baseHulls[1 - unit.playerId].midBase, unit.playerId, -1);
        ai.isEntered = true;
        unit.Valid();
        QXBattle.AddUnit(unit, ai);
        return ai;
    }

    /// <summary>Whether units can come on a lane.</summary>
    private static bool IsOpen(int lane)
    {
        // An invalid lane is logged as an error, while a decided battle quietly refuses the unit.
        // The range check also protects the callers, which use the lane as an index into
        // channelPosX.
        if (lane is >= 0 and < chlCount) return !QXBattle.isGameStop;
        KestLog.Error($"There is no lane {lane} in {gameMode}-{missionId}");
        return false;
    }

    /// <summary>
    /// With a creator the ship is built through CreateSimpleUnitByCreator, otherwise from the
    /// player alone. Both results pass through IfSound, and callers give up on null.
    /// </summary>
    private static SimpleUnit? MakeSimple(int playerId, DataGenericUnit info, Unit? creator = null)
    {
        var player = QXBattle.players![playerId];
        return UnitManager.IfSound(creator == null
            ? UnitManager.CreateSimpleUnit(player, info.name, info.level, info.star, false)
            : UnitManager.CreateSimpleUnitByCreator(player, info.name, info.level, info.star, creator, additionalUseCreatorDriver: false));
    }

    private static PrefabUnit? MakePrefab(int playerId, DataGenericUnit info) =>
        UnitManager.IfSound(UnitManager.CreatePrefabUnit(QXBattle.players![playerId], info.name, info.level, info.star, false));

    /// <summary>The computer may have only so much on the field; its bosses always come.</summary>
    private static bool IsFull(int playerId, string name, int present) =>
        playerId == 1 && present >= ConfigMisc._.BattleQXEnemyMaxPoint && !QXUtils.IsBoss(name);

    /// <summary>
    /// Each ship in the lane lists counts as 1, whatever its buildPoint. Units made by AddOther
    /// have no lane and are meant to stay outside.
    /// </summary>
    private static int CountOnLanes(int player)
    {
        var count = 0;
        foreach (var lane in QXBattle.chlUnits![player]) count += lane.Count;
        return count;
    }

    /// <summary>
    /// The player starts at negative y and the computer at positive y, and a larger distance leads
    /// away from the middle. With a start line at 1000 and 25 behind it, the results are -1025 and
    /// 1025.
    /// </summary>
    private static float StartY(int playerId, float behind) => (playerId == 0 ? -1 : 1) * (QXBattle.battleStartPosY + behind);

    /// <summary>The AI of a unit, and what the unit counts for on the field.</summary>
    internal static (string ai, int buildPoint) RoleOf(string name)
    {
        // A unit without a config gets the plain AI and -1. For others the larger of both costs
        // counts: 3 build points and 0 skill points give 3, but a boss gives -1 whatever it costs.
        if (QXUnitConfigDefine.Get(name) is not { } config) return (nameof(QXUnitAI), -1);
        return (config.ai, config.isBoss ? -1 : Math.Max(config.buildPoint, config.buildSkillPoint));
    }

    /// <summary>The unit waits until it is all there, and then moves on.</summary>
    private QXUnitAI Appear(Unit unit, int lane, Vector3 position, string aiName, int buildPoint)
    {
        // BehindOthers looks for a free place among the ships already listed on the lane, and
        // gives back the wanted position if it finds no room.
        var ai = Place(unit, lane, BehindOthers(unit, lane, position), aiName, buildPoint);
        // The order to stand still is given before the effect starts, and LetGo releases the unit
        // when the effect calls back.
        ai.PushCmd(QXUnitAI.InitStop, 0);
        unit.AppearEffect(() => QXBattle.LetGo(ai));
        QXBattle.AddUnit(unit, ai);
        return ai;
    }

    /// <summary>
    /// Sets lane and position before the AI is created and initialised. Units of player 1 are
    /// turned by 180 degrees to face the other side. It doesn't call AddUnit; each caller does that
    /// once its own orders are set.
    /// </summary>
    private QXUnitAI Place(Unit unit, int lane, Vector3 position, string aiName, int buildPoint)
    {
        unit.channel = lane;
        unit.ResetPosition(position, unit.playerId == 0 ? 0 : 180);
        var ai = QXUnitAI.Create(unit, aiName);
        ai.buildPoint = buildPoint;
        ai.Init(baseHulls[1 - unit.playerId].GetBase(lane), unit.playerId, lane);
        return ai;
    }

    private static void Enter(QXUnitAI ai, float delay) => ai.StartRoutine(EnterAfter(ai, delay));

    /// <summary>
    /// The delay counts real seconds. With 0 or less there is no wait, and both orders are pushed
    /// in one step.
    /// </summary>
    private static IEnumerator<Wait> EnterAfter(QXUnitAI ai, float delay)
    {
        if (delay > 0) yield return Wait.RealSeconds(delay);
        ai.PushCmd(QXUnitAI.QXEnter, 0);
        ai.PushCmd(QXUnitAI.QXMove, 0);
    }

    /// <summary>
    /// Given after Appear to prefab units and custom designs that start on a lane. Simple units
    /// don't get these buffs here.
    /// </summary>
    private static void GiveLaneBuffs(Unit unit)
    {
        Buff.CreateAndAdd<BuffQXBattleSpeedUp2>(unit, null, "QXBattleSpeedUp2", BuffGetMode.Special);
        Buff.CreateAndAdd<BuffQXBattleChannelCapture>(unit, null, "QXBattleChannelCapture", BuffGetMode.Special);
    }

    /// <summary>
    /// Each step uses what the one before has left: hulls need the players, and base skills need
    /// the hulls.
    /// </summary>
    private void MakeSides(QXMissionList.Mission md)
    {
        MakePlayers(md);
        MakeBases(md);
        MakePlayerSide();
        MakeEnemySide(md);
    }

    /// <summary>
    /// The computer's record is filled from the mission's faction before InitPlayer receives it
    /// together with the player's. The global values of both are calculated only after that.
    /// </summary>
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
        // The template is loaded once, and each side gets an instance of its own, so that Init on
        // one hull doesn't set up the other.
        for (var i = 0; i < baseHulls.Length; i++)
        {
            baseHulls[i] = SceneObject.Instantiate(template).Get<BaseHull>()!;
            baseHulls[i].name = nameof(BaseHull);
        }
        var own = QXWorldData.playerBase;
        var turret = QXWorldData.fleetInUse.GetTurret(QXWorldData.units) ?? MissingTurret();
        baseHulls[0].Init(QXBattle.player0!, BaseOrDefault(own.name), own.level, own.star, turret.name, turret.level, turret.star);
        // The computer's base and its turrets share the mission's level and star, while the
        // player's base and turret each bring their own.
        baseHulls[1].Init(QXBattle.player1!, BaseOrDefault(md.baseInfo.unitName), md.level, md.star, md.turret, md.level, md.star);
    }

    /// <summary>
    /// Logs an unknown name and goes on with the default, so a bad entry in a mission or a player's
    /// data doesn't end the setup.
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
        // The substitute is the weakest start: level 1 and no stars.
        return new DataGenericUnit(defaultTurret, 1, 0);
    }

    private void MakePlayerSide()
    {
        var fleet = QXWorldData.fleetInUse;
        for (var slot = 0; slot < fleetSlots; slot++)
        {
            // One entry for each slot, in order; the next line asks about the entry just added by
            // its slot number.
            player0Building.AddUnitInfo(fleet.GetUnit(QXWorldData.units, slot));
            if (player0Building.IsSkillPointUnit(slot)) autoBattleUnits2.Add(slot);
            else autoBattleUnits1.Add(slot);
        }
        player0Building.SetCustomUnit(fleet.customUnits);
        // Made before Init, which takes the skill as an argument; null is passed on when there is
        // none.
        player0Skill = MakePlayerSkill();
        player0Building.Init(
            playerId: 0, QXConst.battlePlayerInitPoint, QXConst.battlePlayerPointRecoverSpeed,
            initSkillPoint: 10, QXConst.battlePlayerSkillPointRecoverSpeed, player0Skill, rocoverScaleOnBoss: 1);
    }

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
        // The player's global bonuses go into the property before the SkillInfo is built on it;
        // the gains for the skill itself are worked out afterwards, since they need the finished
        // info.
        property.ApplyGlobalChar(QXBattle.player0!, owned.name);
        var info = new SkillInfo(owned.name, property, BaseSkillLevelAdd(), 0, -1, "");
        property.charList.GetCharSkillGain(info);
        return MakeSkill(0, info);
    }

    private static int BaseSkillLevelAdd() => QXWorldData.units.GetLevelUpAddForBaseSkill(QXWorldData.fleetInUse.skill);

    private void MakeEnemySide(QXMissionList.Mission md)
    {
        // Only the first three entries of the mission are looked at, and empty ones among them are
        // skipped without being replaced.
        foreach (var unit in md.units.Take(enemySlots))
            if (!QXMissionList.Mission.IsEmpty(unit)) enemy1Building.AddUnitInfo(unit);
        // Raises costs below 1 after all units are added, so that none of them is free for the
        // computer.
        for (var i = 0; i < enemy1Building.unitBuildPoint.Count; i++)
            enemy1Building.unitBuildPoint[i] = Math.Max(enemy1Building.unitBuildPoint[i], 1);
        // The computer's skill takes only the mission's level and star, without the global bonuses
        // and the added levels that the player's skill gets.
        if (md.skill != "") enemy1Skill = MakeSkill(1, new SkillInfo(md.skill, new VirtualPartProperty(md.level, md.star), 0, 0, -1, ""));
        enemy1Building.Init(
            playerId: 1, md.build.initPoint, md.build.pointRecoverSpeed,
            initSkillPoint: 0, QXConst.battleEnemySkillPointRecoverSpeed, enemy1Skill, md.build.rocoverScaleOnBoss);
    }

    /// <summary>
    /// Mounts the skill on the middle base of the player's hull, so MakeBases must have run. On
    /// failure it logs and gives null, and that side fights without a base skill.
    /// </summary>
    private BaseSkill? MakeSkill(int player, SkillInfo info)
    {
        if (SkillFactory.Create(info, baseHulls[player].midBase, baseHulls[player].midBasePart, true) is not BaseSkill skill)
        {
            KestLog.Error($"{info.name} is no base skill, or couldn't be made; then a warning before this tells why");
            return null;
        }
        skill.playerId = player;
        skill.ApplySkillAttrToUnitAttr();
        return skill;
    }

    /// <summary>
    /// The two recovery bonuses are assigned, but the starting points are added to what is there,
    /// so a second call would grant them again.
    /// </summary>
    private void ApplyTechs()
    {
        player0Building.techRecoverSpeedAdd = TechValue(QXTalentTechType.CommonBuildPointRecoverAdd, tech => tech.value3);
        player0Building.techSkillRecoverSpeedAdd = TechValue(QXTalentTechType.CommonSkillPointRecoverAdd, tech => tech.value2);
        player0Building.point += Numbers.Truncate(TechValue(QXTalentTechType.CommonBuildPointInit, tech => tech.value2));
    }

    /// <summary>
    /// Multiplies one value of the tech's definition, picked by the caller, by what the player has
    /// in that tech. A value of 0.1 and a result of 5 give 0.5; a missing definition gives 0.
    /// </summary>
    private static float TechValue(QXTalentTechType type, Func<InfoTalentTech, float> value) =>
        QXTalentTechDefine.Get(type) is { } tech ? value(tech) * QXWorldData.talentTech.GetTech(type) : 0;
}
