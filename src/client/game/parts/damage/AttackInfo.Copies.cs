namespace Game;

/// <content>Copies of an attack, for buffs and single hits to change.</content>
public sealed partial class AttackInfo
{
    /// <summary>A record of its own for one bullet.</summary>
    public AttackInfo Copy()
    {
        var copy = _Copy(InfoType_Orign);
        copy.infoOrign = this;
        return copy;
    }

    public AttackInfo _Copy(int infoType)
    {
        var copy = (AttackInfo)MemberwiseClone();
        copy.infoType = infoType;
        copy.isReused = false;
        copy.infoOrign = copy.infoBuffed = copy.infoAE = null;
        return copy;
    }

    /// <summary>Makes this the unbuffed record and adds the two others.</summary>
    public AttackInfo GenInfoWithTypeOrgin()
    {
        infoType = InfoType_Orign;
        return Link(this, _Copy(InfoType_Buffed), _Copy(InfoType_Effect));
    }

    /// <summary>Makes this the buffed record and adds the two others.</summary>
    public AttackInfo GenInfoWithTypeBuffed()
    {
        infoType = InfoType_Buffed;
        return Link(_Copy(InfoType_Orign), this, _Copy(InfoType_Effect));
    }

    /// <summary>Makes this the unbuffed record, for an attack that no buff of its owner raises.</summary>
    public AttackInfo GenEffectInfoWithTypeOrgin()
    {
        infoType = InfoType_Orign;
        return Link(this, null, _Copy(InfoType_Effect));
    }

    private AttackInfo Link(AttackInfo orign, AttackInfo? buffed, AttackInfo effect)
    {
        foreach (var info in (ReadOnlySpan<AttackInfo?>)[orign, buffed, effect])
            if (info is not null)
            {
                info.infoOrign = orign;
                info.infoBuffed = buffed;
                info.infoAE = effect;
            }
        return this;
    }

    /// <summary>Adds only the record that the hooks of a hit may change.</summary>
    public void _GenEffectInfo()
    {
        var effect = _Copy(InfoType_Effect);
        effect.infoOrign = this;
        effect.infoBuffed = infoBuffed;
        effect.infoAE = effect;
        infoAE = effect;
        if (infoBuffed is not null) infoBuffed.infoAE = effect;
    }

    public AttackInfo DisableAttackEffect()
    {
        triggerAttackOnEffect = triggerAttackByEffect = false;
        return this;
    }

    /// <summary>Copies the numbers of one hit.</summary>
    public void MiniCopyTo(AttackInfo dst)
    {
        dst.attack = attack;
        dst.hs = hs;
        (dst.armorPenetration, dst.fArmorPenetration) = (armorPenetration, fArmorPenetration);
        (dst.defencePenetration, dst.fDefencePenetration) = (defencePenetration, fDefencePenetration);
        (dst.resistancePenetration, dst.fResistancePenetration) = (resistancePenetration, fResistancePenetration);
        dst.critProb = critProb;
        dst.fCritProb = fCritProb;
        dst.critAttackAddPercent = critAttackAddPercent;
        dst.hitStrengthAddPercent = hitStrengthAddPercent;
        dst.aoeRadius = aoeRadius;
        dst.bulletSpeed = bulletSpeed;
        dst.bulletRotateSpeed = bulletRotateSpeed;
        dst.bulletDistance = bulletDistance;
        dst.triggerAttackOnEffect = triggerAttackOnEffect;
        dst.triggerAttackByEffect = triggerAttackByEffect;
        dst.ignoreUnitType = ignoreUnitType;
        dst.armorIgnore = armorIgnore;
        dst.shieldIgnore = shieldIgnore;
        dst.dodgeIgnore = dodgeIgnore;
        dst.shieldAbsorptivityIgnore = shieldAbsorptivityIgnore;
        dst.armorDeflectionIgnore = armorDeflectionIgnore;
    }
}
