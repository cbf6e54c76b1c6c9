/*
 * Walks the opposing side's living units in list order and stops at the first that passes, so list
 * order decides, not which is nearest.
 */
namespace Game;

/// <summary>Takes the first enemy within the cast distance that the skill accepts.</summary>
public sealed class STFinder_DistanceInAllEnemyNoTB : SkillTargetFinder
{
    public override void OnNew(Skill skill)
    {
        base.OnNew(skill);
        _target.type = skill.infoSkill.target.type;
    }

    protected override bool Search()
    {
        var caster = skill.unit!;
        foreach (var enemy in UnitManager.GetUnits(1 - caster.playerId))
        {
            if (enemy == null || !enemy.isAlive || !KestDir2D.DistanceLessThan(enemy.position, caster.position, castDistance)) continue;
            // The skill judges the filled record, so a candidate overwrites the one refused before
            // it.
            _target.FromUnit(enemy);
            if (skill.OnCheckTarget(_target)) return true;
        }
        return false;
    }
}
