/*
 * Each update looks for a reason to explode while the skill is ready, and casts on finding one;
 * the cast sets off the area attack and then takes the unit's hull to zero. With castWhenDie the
 * unit's death leads to the same Explode, and the casted flag lets only one blast through per
 * OnInit.
 */
namespace Game;

/// <summary>
/// Blows its own unit up as soon as something worth it is near, and if its table says so also when the unit is shot down.
/// </summary>
public sealed class SkillMakeAOE : Skill
{
    [Param("castWhenDie")] public bool castWhenDie;

    private readonly UnitDieDelegate onDie;
    private AttackInfo m_Info = null!;
    private bool casted;

    public SkillMakeAOE() => onDie = _ => Explode();

    protected override void OnNew()
    {
        mode = SkillMode.TriggerCast;
        m_Info = SkillAttackInfoLoader.LoadAttackInfo(this);
    }

    protected override void OnInit()
    {
        casted = false;
        // Removing the handler first keeps a repeated OnInit from subscribing it twice.
        unit!.onDie -= onDie;
        if (castWhenDie) unit.onDie += onDie;
    }

    protected override void OnFree() => unit!.onDie -= onDie;

    public override void OnUpdate()
    {
        if (GetSkillState() == SkillState.Ready && ai.Living() is { } own && IsTimeToExplode(own)) Cast();
        m_States.OnUpdate();
    }

    private bool IsTimeToExplode(QXUnitAI own)
    {
        // A turret is looked for only when no base is in range.
        m_Info.targetLocked = own.IsEnemyBaseInRange(castDistance) ?? own.IsEnemyTurretInRange(castDistance);
        return m_Info.targetLocked != null
            || own.FindTargetQX(castDistance) is { defenceType: not DefenceType.Building }
            || QXBattle.IsOutOfBattleFieldMax(unit!.position, 0);
    }

    protected override void OnStartCast()
    {
        if (!unit!.isAlive) return;
        Explode();
        unit.curHp = 0;
    }

    protected override void OnEndCast() { }

    private void Explode()
    {
        if (casted) return;
        // Set before the blast, so a death that follows from it finds the work done.
        casted = true;
        BulletManager.CreateAOE(m_Info.aoeEffect, unit!.sceneObject.position, m_Info, unit, unit.faction, unit.playerId);
    }
}
