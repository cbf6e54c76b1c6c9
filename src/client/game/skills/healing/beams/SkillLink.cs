namespace Game;

/// <summary>
/// Ties beams to friends of its lane like a medic; its table names the beam and the buff that keeps a friend from one by numbers.
/// </summary>
public sealed class SkillLink : SkillMedicLink
{
    [Attr("buffName")] public float buffNumber;
    [Attr("linkName")] public float linkNumber;
    private string buffName = "";

    protected override string pointName => "LinkPoint";
    protected override string beamName => Numbers.Text(linkNumber);
    protected override string excludingBuff => buffName;

    protected override void OnNew()
    {
        buffName = Numbers.Text(buffNumber);
        base.OnNew();
    }

    protected override bool CanHeal(Unit friend) => MathF.Abs(friend.position.y) <= QXConst.battleQXBasePosY;
}
