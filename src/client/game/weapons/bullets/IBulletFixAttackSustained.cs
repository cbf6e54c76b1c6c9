namespace Game;

/// <summary>A fixed bullet that attacks for a while.</summary>
public interface IBulletFixAttackSustained
{
    /// <summary>False when it is busy or doesn't reach the target.</summary>
    bool Attack(Unit target, AttackInfo attackInfo, float duration);
    void EndAttack();
}
