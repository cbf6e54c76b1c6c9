/*
 * Heals its unit through a MedicInfo that OnStart builds from amount and OnUpdate applies about
 * ten times a second; as amount is read only at the start, later changes of the hull size don't
 * alter a running buff.
 */
namespace Game;

/// <summary>Base of buffs that mend the hull of their unit in small steps.</summary>
public abstract class SelfHealBuff : Buff
{
    protected const int stepsPerSecond = 10;
    protected const float step = 1f / stepsPerSecond;

    private MedicInfo medicInfo = null!;
    private float _timer;

    /// <summary>Hit points a step.</summary>
    protected abstract int amount { get; }

    internal static MedicInfo MakeHeal(Buff buff, int amount)
    {
        var heal = new MedicInfo
        {
            medicType = MedicType.DPC,
            dsc = step,
            medicDistance = 1,
            unitMedic = amount,
            srcSkill = buff.srcSkill,
            genericLevel = buff.genericLevel,
        };
        heal.FinishLoad();
        return heal;
    }

    protected override void OnStart()
    {
        medicInfo = MakeHeal(this, amount);
        _timer = 0;
    }

    protected override void OnUpdate()
    {
        _timer -= Time.step;
        if (_timer > 0) return;
        // Adding the step keeps the overshoot: at -0.03 the next wait is 0.07 s, so the average
        // rate holds.
        _timer += step;
        if (medicInfo.unitMedic > 0) medicInfo.MedicOn(unitOn, unitOn.position, unitOn, showTextPop: false, null);
    }
}
