namespace Game;

/// <summary>Base of the hazards that take hull from all units on the lanes at the moment of their cast.</summary>
public abstract class ShockWaveSkill : Skill
{
    protected abstract int LossOf(Unit struck);

    protected override void OnNew() => mode = SkillMode.Active;

    protected override void OnStartCast()
    {
        if (!Common.isInBattle) return;
        foreach (var struck in QXBattle.chlUnits!.SelectMany(lanes => lanes).SelectMany(lane => lane))
            if (struck != null) struck.unit.curHp -= LossOf(struck.unit);
    }
}
