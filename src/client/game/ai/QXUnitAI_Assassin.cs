namespace Game;

/// <summary>Fights like any ship until it is badly hurt; then it races at the nearest enemy, immune for a moment.</summary>
public sealed class QXUnitAI_Assassin : QXUnitAI
{
    public const int SelfDestruction = 101;

    private const string buffName = "Assassin";

    /// <summary>How near it comes to the rim of its target.</summary>
    private const float arrived = 25;

    /// <summary>Below this part of its hit points the run begins.</summary>
    [Authored] public float selfDestructionHpRate = 0.4f;

    private List<DroneEffect> effects = [];
    private BuffAssassin? buff;
    private bool inRisk;

    private float threshold => selfDestructionHpRate * unit.hp;

    protected override void OnCreate()
    {
        base.OnCreate();
        RegCmd(SelfDestruction, CmdUpdate_SelfDestruction);
        effects = sceneObject.GetAllInChildren<DroneEffect>();
    }

    // The buff of an earlier life has gone back to its pool.
    protected override void OnInit()
    {
        Warn(false);
        inRisk = false;
        var found = unit.buffList.Get(buffName) ?? Buff.CreateAndAdd<BuffAssassin>(unit, null, buffName, BuffGetMode.Special);
        buff = found as BuffAssassin;
    }

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        if (isOtherUnit) return true;
        if (firstIn) Warn(false);
        if (unit.curHp >= threshold) return base.CmdUpdate_QXMove(cmd, firstIn);
        PushCmd(SelfDestruction, 0);
        Dash(true);
        buff?.StartInvincible();
        return false;
    }

    private bool CmdUpdate_SelfDestruction(Cmd cmd, bool firstIn)
    {
        if (unit.curHp > threshold)
        {
            Dash(false);
            buff?.EndInvincible();
            PushCmd(QXMove, 0);
            return false;
        }
        var isBadlyHurt = unit.curHp < threshold;
        if (isBadlyHurt != inRisk) Dash(isBadlyHurt);
        inRisk = isBadlyHurt;
        m_AttackTargetUnit = unit.targetLocked = DetectTarget(m_AttackTargetUnit, attackDistance);
        if (m_AttackTargetUnit != null) Ram(m_AttackTargetUnit);
        else GoForBase();
        return true;
    }

    private void Ram(Unit target)
    {
        unit.AimTarget(null);
        unit.Fire(FireControl.Hold);
        if (IsFrontOf(target.position.y, -arrived - target.boundRadius)) Halt();
        else unit.MoveTo(KestMath.Z(target.position, 1));
    }

    private void GoForBase()
    {
        m_AttackTargetUnit = CanAttckEnemyBaseOrTurret();
        unit.AimTarget(m_AttackTargetUnit);
        unit.FireIf(m_AttackTargetUnit != null);
        StopOrGoOn(m_AttackTargetUnit != null);
    }

    /// <summary>Doubles its speed for the run, or takes that back.</summary>
    private void Dash(bool on)
    {
        Warn(on);
        unit.engine.moveSpeedBuffAdd += on ? unit.engine.moveSpeed : -unit.engine.moveSpeed;
    }

    private void Warn(bool on)
    {
        foreach (var effect in effects)
        {
            effect.SetDurationFast();
            if (on) effect.Play("");
            else effect.Stop();
        }
    }
}
