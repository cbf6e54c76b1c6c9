namespace Game;

/// <summary>Raises attack, critical hits and defence of those in an aura; light ships dodge better too.</summary>
public sealed class BuffAuraComprehensiveUp : AuraBuff
{
    [Attr("upPercent")] public float upPercent;

    /// <summary>What it adds to the chance of critical hits.</summary>
    [Attr("up1")] public float up1;

    /// <summary>What it adds to their damage.</summary>
    [Attr("up2")] public float up2;
    [Param("textShow")] public string textShow = "LightUp";
    public int defenceAdd;
    public int shieldDefenceAdd;
    public float dodgeAdd;

    protected override void OnInit()
    {
        dodgeAdd = unitOn.defenceType == DefenceType.Light ? unitOn.dodge * upPercent : 0;
        defenceAdd = Percent.Of(upPercent, unitOn.defence);
        shieldDefenceAdd = unitOn.shield != null ? Percent.Of(upPercent, unitOn.shield.defence) : 0;
    }

    protected override void OnStart()
    {
        Add(1);
        ShowGood(textShow);
    }

    protected override void OnCancel(BuffCancelReason reason) => Add(-1);

    private void Add(int sign)
    {
        unitOn.dodgeBuffAdd += sign * dodgeAdd;
        unitOn.defenceBuffAdd += sign * defenceAdd;
        if (unitOn.shield != null) unitOn.shield.defenceBuffAdd += sign * shieldDefenceAdd;
    }

    public override void OnCalcAttackInfo(AttackInfo orignInfo, AttackInfo buffedInfo)
    {
        buffedInfo.attack += Percent.RoundedUp(upPercent, orignInfo.attack);
        if (buffedInfo.fCritProb > 0) buffedInfo.fCritProb = Math.Min(buffedInfo.fCritProb + up1, AttackCalc.critProbMaxLimit);
        buffedInfo.critAttackAddPercent += up2;
    }
}
