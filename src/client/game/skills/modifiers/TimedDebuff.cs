namespace Game;

/// <summary>Base of what weakens a unit for as long as its skill says.</summary>
public abstract class TimedDebuff : Buff
{
    [Attr("effectTime")] public float effectTime;

    protected override void OnNew() => SetKind(BuffGainType.Debuf, BuffGetMode.Normal);
    protected override void OnInit() => duration = effectTime;
}
