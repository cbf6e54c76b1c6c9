/*
 * Fires one missile straight at the target's unit, or only logs an error when there is no such
 * unit.
 */
namespace Game;

/// <summary>A missile at its target that slows all ships around the place where it hits.</summary>
public sealed class SkillEngineTearer() : ShootingSkill("PositionAOEMissile")
{
    protected override void OnStartCast()
    {
        if (target is null) EngineLog.Error("SkillEngineTearer.OnStartCast: target is null");
        else if (target.single == null) EngineLog.Error("SkillEngineTearer.OnStartCast: target.single is null");
        else FireAt(target.single);
    }

    private void FireAt(Unit enemy)
    {
        // Set before firing, since the missile is created from this attack.
        attackInfo.targetLocked = enemy;
        var direction = Direction(unit!.position, enemy.position);
        PlayFireSound();
        var muzzle = unit.position + direction * unit.boundRadius;
        // The missile gets its skill only after creation; a null or another kind of bullet is left
        // alone.
        if (Fire(direction, muzzle, attackInfo) is MissileEngineTearer missile) missile.skill = this;
    }
}
