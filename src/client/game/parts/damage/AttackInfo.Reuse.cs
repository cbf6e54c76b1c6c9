namespace Game;

/// <content>Copies for single shots, which leave no garbage because the same records are filled again and again.</content>
public sealed partial class AttackInfo
{
    /// <summary>A reused record is filled anew for the next shot, so whoever needs it for longer has to copy it.</summary>
    private bool isReused;

    /// <summary>Like <see cref="Copy"/>, but into a record of the caller's, which is made the first time.</summary>
    internal AttackInfo CopyInto(ref AttackInfo? own)
    {
        own ??= new AttackInfo { isReused = true };
        CopyValuesTo(own);
        own.infoOrign = this;
        if (own.infoAE is { } effect) CopyValuesTo(effect);
        return own;
    }

    /// <summary>The record that a bullet may keep: this one, or a copy if this one is going to be filled anew.</summary>
    internal AttackInfo KeptIn(ref AttackInfo? own) => isReused ? CopyInto(ref own) : this;

    private void CopyValuesTo(AttackInfo dst)
    {
        MiniCopyTo(dst);
        dst.damageType = damageType;
        dst.damageMode = damageMode;
        dst.attackModeDesc = attackModeDesc;
        dst.hsType = hsType;
        dst.antiList = antiList;
        dst.dsc = dsc;
        dst.missileType = missileType;
        dst.isMissile = isMissile;
        dst.hitEffect = hitEffect;
        dst.aoeEffect = aoeEffect;
        dst.armorDestroyAddPercent = armorDestroyAddPercent;
        dst.targetLocked = targetLocked;
        dst.positionDest = positionDest;
        dst.srcPart = srcPart;
        dst.srcSkill = srcSkill;
        dst.srcBuff = srcBuff;
        dst.genericLevel = genericLevel;
    }
}
