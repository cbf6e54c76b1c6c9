namespace Game;

/// <summary>Base of the hazards of a mission that touch every unit which enters the battle after their cast.</summary>
public abstract class EventSkill : Skill
{
    protected abstract void OnUnitCreated(Unit created, int channel);

    protected override void OnNew() => mode = SkillMode.Active;

    /// <summary>Listens until the battle ends.</summary>
    protected override void OnStartCast()
    {
        QXBattle.onUnitCreatedPlayer0 += OnUnitCreated;
        QXBattle.onUnitCreatedEnemy1 += OnUnitCreated;
    }

    protected void Give<T>(Unit created, string buffName) where T : Buff, new() =>
        Buff.CreateAndAdd<T>(created, this, buffName, BuffGetMode.Special);
}
