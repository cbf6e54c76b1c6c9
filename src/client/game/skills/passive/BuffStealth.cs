namespace Game;

/// <summary>Only marks its unit; scripts ask for it.</summary>
public sealed class BuffStealth : Buff
{
    protected override void OnNew() => SetKind(BuffGainType.Buf, BuffGetMode.Normal);
}
