namespace Game;

/// <summary>Hardens hull and shield of those in an aura by a part of the hull's defence.</summary>
public sealed class BuffAuraDefenceUp : AuraBuff
{
    [Attr("defenceUpPercent")] public float defenceUpPercent;
    public int defenceUp;

    protected override void OnInit() => defenceUp = Percent.Of(defenceUpPercent, unitOn.defence);

    protected override void OnStart()
    {
        Add(defenceUp);
        ShowGood("DefenceUp");
    }

    protected override void OnCancel(BuffCancelReason reason) => Add(-defenceUp);

    private void Add(int amount)
    {
        unitOn.defenceBuffAdd += amount;
        if (unitOn.shield != null) unitOn.shield.defenceBuffAdd += amount;
    }
}
