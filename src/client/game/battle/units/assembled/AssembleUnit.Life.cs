namespace Game;

/// <content>Its frames, its death and its next life.</content>
public abstract partial class AssembleUnit
{
    protected override void OnStep()
    {
        if (KestGlobal.pause || !Common.isInBattle) return;
        if (isValid && curHp < 1) Die();
        base.OnStep();
    }

    /// <summary>Keeps the attack distance, which is chosen before.</summary>
    public override void Reinit()
    {
        var chosen = useAttackDistance2;
        base.Reinit();
        useAttackDistance2 = chosen;
    }

    protected override void Explode() =>
        EffectManager.CreateEffect(nameof(Explode), unitSizeName, style, position, null, sceneObject);

    public override void Delete()
    {
        base.Delete();
        if (rootPart != null) Destroy(rootPart.sceneObject);
        rootPart = null;
    }
}
