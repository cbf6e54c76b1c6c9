/*
 * Goes from Ready to Casting in Attack, to Cooldown in OnUpdate when the time is up or the beam
 * has stopped, and back to Ready after fireCooldown. Only OnUpdate and Reset leave Casting, so a
 * lance started through Attack stays busy until its skill calls one of them.
 */
namespace Game;

/// <summary>One beam of a skill, which rests between two attacks if the skill lets its time run.</summary>
public sealed class Lance(AppointLance beam)
{
    public readonly AppointLance beam = beam;

    private SkillState state = SkillState.Ready;
    private float timer;

    /// <summary>
    /// Asks the beam too, as that is public and can be in attack without the state knowing.
    /// </summary>
    public bool isFree => state == SkillState.Ready && !beam.inAttack;

    internal static AppointLance MakeBeam(ShootingSkill skill, SceneObject point, string name)
    {
        if (BulletManager.CreateBulletFix(skill.flyerTypeName, skill.unit, point) is not AppointLance beam)
            throw new InvalidOperationException($"the bullet {skill.flyerTypeName} is no lance");
        beam.sceneObject.name = name;
        beam.Init(skill.unit!, null, skill.attackInfo);
        return beam;
    }

    public void Attack(Unit target, AttackInfo info, float fireDuration)
    {
        beam.Attack(target, info, fireDuration);
        (state, timer) = (SkillState.Casting, fireDuration);
    }

    public void Reset()
    {
        beam.EndAttack();
        (state, timer) = (SkillState.Ready, 0);
    }

    public void OnUpdate(float fireCooldown)
    {
        timer -= Time.step;
        if (state == SkillState.Cooldown && timer <= 0) state = SkillState.Ready;
        if (state != SkillState.Casting || (timer > 0 && beam.inAttack)) return;
        beam.EndAttack();
        (state, timer) = (SkillState.Cooldown, fireCooldown);
    }
}
