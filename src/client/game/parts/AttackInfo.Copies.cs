/*
 * Clones attack records member by member: plain values become independent, while objects held by
 * reference stay shared.
 */
namespace Game;

public sealed partial class AttackInfo
{
    /// <summary>A record of its own for one bullet.</summary>
    public AttackInfo Copy()
    {
        var copy = _Copy(InfoType_Orign);
        // Must follow _Copy, which clears this link.
        copy.infoOrign = this;
        return copy;
    }

    public AttackInfo _Copy(int infoType)
    {
        var copy = (AttackInfo)MemberwiseClone();
        copy.infoType = infoType;
        // Without this the clone would keep pointing at the records linked to its source.
        copy.infoOrign = copy.infoBuffed = copy.infoAE = null;
        return copy;
    }

    public AttackInfo GenInfoWithTypeOrgin() => throw new NotImplementedException();
    public AttackInfo GenInfoWithTypeBuffed() => throw new NotImplementedException();
    public AttackInfo GenEffectInfoWithTypeOrgin() => throw new NotImplementedException();

    public AttackInfo DisableAttackEffect()
    {
        // Changes this very record and returns it for chaining, so call it on a copy if the source
        // must keep its triggers.
        triggerAttackOnEffect = triggerAttackByEffect = false;
        return this;
    }

    /// <summary>Copies the numbers of one hit.</summary>
    public void MiniCopyTo(AttackInfo dst) => throw new NotImplementedException();
}
