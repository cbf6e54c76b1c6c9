namespace Game;

/// <summary>Base of what auras hand out: it ends soon unless the next pulse renews it.</summary>
public abstract class AuraBuff : Buff
{
    protected override void OnNew()
    {
        SetKind(BuffGainType.Buf, BuffGetMode.Aura);
        duration = 0.5f;
    }
}
