namespace Game;

/// <summary>The turret of a lane base.</summary>
public class SimpleUnitTurret : SimpleUnit
{
    /// <summary>Counts down to the next skill point that turrets earn; shared by all.</summary>
    public static int skillPoinGetCounter;

    private const int buildPoints = 2, skillPoints = 1;

    public bool invincible;
    public bool techLevelGotten;
    public int techLevel;

    /// <summary>While its base is locked, only a share of the damage comes through.</summary>
    public bool isDamageByDown = true;

    /// <summary>The higher the mission, the smaller that share.</summary>
    public int missionId = 1;

    public static void ClearSkillPointGetCounter() => skillPoinGetCounter = EngineRandom.Range(3, 6);

    public void Invincible(bool yes, int missionId)
    {
        if (shield != null) shield.DamageByDown(yes);
        isDamageByDown = yes;
        this.missionId = missionId;
    }

    public override void TakeDamage(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, bool overflow,
        IDamageSource? damageSource)
    {
        if (invincible) return;
        base.TakeDamage(attacker, target, attackFromPos, info, crit, isDamageByDown ? ShareOf(damage) : damage, overflow, damageSource);
    }

    private int ShareOf(int damage)
    {
        if (ConfigBattleCalc._.ShieldDamageBySuperDownMissionId >= missionId) missionId = 1;
        return Numbers.Truncate(ConfigBattleCalc._.ShieldDamageByDownPercent * damage * 0.01f / missionId);
    }

    public override void OnKillEnemy(Unit unitKilled) => EarnPoints(unitKilled);
    public override void OnKillAssist(Unit unitKilled) => EarnPoints(unitKilled);

    /// <summary>With its tech learnt, the player gets points for what his turrets kill.</summary>
    private void EarnPoints(Unit unitKilled)
    {
        if (playerId != Const.PLAYERID_MAIN_PLAYER) return;
        if (!techLevelGotten)
        {
            techLevelGotten = true;
            techLevel = QXWorldData.talentTech.GetTech(QXTalentTechType.CommonTurretGetSkillPoint);
        }
        if (techLevel <= 0 || unitKilled == null || QXUnitConfigDefine.Get(unitKilled.unitName) is not { } config) return;
        skillPoinGetCounter -= config.buildPoint;
        if (skillPoinGetCounter > 0) return;
        skillPoinGetCounter = EngineRandom.Range(3, 9);
        if (QX2BattleMain.instance != null) Reward(QX2BattleMain.instance.player0Building, unitKilled.position);
    }

    private static void Reward(QX2PlayerBuilding building, Vector3 place)
    {
        building.point += buildPoints;
        building.skillPoint += skillPoints;
        var text = KestLocalization.FormatScene("ItemBuildPoint", buildPoints)
            + KestLocalization.FormatScene("ItemSkillPoint", skillPoints);
        BattleTextPopManager.Draw(text, Color.white, place, crit: true, -1);
    }
}
