namespace Game;

/// <summary>Keeps one healing beam on the boss that its unit escorts.</summary>
public sealed class SkillMedicLinkToBoss : MedicBeamSkill
{
    /// <summary>Set by the unit's AI.</summary>
    public Unit? boss;

    protected override int beamCount => 1;

    protected override void OnFree()
    {
        base.OnFree();
        boss = null;
    }

    protected override void Relink(QXUnitAI ai)
    {
        if (boss != null && !links[0].inLink) links[0].Link(boss);
    }
}
