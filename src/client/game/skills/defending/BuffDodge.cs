/*
 * Dodges through a cycle of Ready, InAllDodge and Cooldown. OnAttackBy starts the cycle at the
 * first attack that can be dodged, and OnUpdate moves it on by time.
 */
namespace Game;

/// <summary>Dodges an attack and all others for a moment after it; then only luck helps for a while.</summary>
public sealed class BuffDodge : Buff
{
    private enum State { Ready, InAllDodge, Cooldown }

    [Param("useUnitDodgeAdd")] public bool useUnitDodgeAdd = true;
    [Attr("allDodgeTime", keep = true)] public float allDodgeTime = 1;
    [Attr("cdTime", keep = true)] public float cdTime = 1;

    /// <summary>Seconds by which each explosive attack shortens the moment.</summary>
    [Attr("allDodgeReduce", keep = true)] public float allDodgeReduce = 0.33f;

    private State state;
    private float timer;

    protected override void OnNew()
    {
        SetKind(BuffGainType.Buf, BuffGetMode.SkillPassive);
        attackByEffect = true;
    }

    protected override void OnInit()
    {
        // A dodge of 100 doubles the time.
        if (useUnitDodgeAdd) allDodgeTime *= 1 + unitOn.dodge / 100;
    }

    protected override void OnStart() => Enter(State.Ready);

    protected override void OnUpdate()
    {
        if (state == State.Ready) return;
        timer += Time.step;
        if (state == State.InAllDodge && timer > allDodgeTime) Enter(State.Cooldown);
        else if (state == State.Cooldown && timer > cdTime) Enter(State.Ready);
    }

    /// <summary>
    /// Resetting the timer with the state makes each phase count from zero.
    /// </summary>
    private void Enter(State next) => (state, timer) = (next, 0);

    public override bool OnAttackBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE, IDamageSource? damageSource)
    {
        if (info.dodgeIgnore) return false;
        // In cooldown a lucky dodge changes neither state nor timer.
        if (state == State.Cooldown && !AttackCalc.DodgeTest(unitOn, info, target, 1)) return false;
        if (state == State.Ready) Enter(State.InAllDodge);
        else if (state == State.InAllDodge && (info.damageType & DamageType.Explosive) != 0) timer += allDodgeReduce;
        ShowGood("Dodge", target.point);
        return true;
    }
}
