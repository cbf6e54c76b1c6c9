/*
 * The base class filters the damage and passes it to Repair, which refills one heal, made in
 * OnInit, with a share of that damage and applies it unless the hull is full.
 */
namespace Game;

/// <summary>Damage to hulls mends the own hull.</summary>
public sealed class BuffVampire : VampireBuff
{
    [Attr("hpVampirePercent")] public float hpVampirePercent;
    private MedicInfo medicInfo = null!;

    protected override void OnInit() => medicInfo = SelfHealBuff.MakeHeal(this, 0);

    protected override void Repair(int damage)
    {
        medicInfo.unitMedic = Percent.RoundedUp(hpVampirePercent, damage);
        if (medicInfo.unitMedic > 0 && unitOn.curHp < unitOn.hp)
            medicInfo.MedicOn(unitOn, unitOn.position, unitOn, showTextPop: true, null);
    }
}
