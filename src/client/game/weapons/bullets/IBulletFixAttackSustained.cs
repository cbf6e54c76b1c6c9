namespace Game;

/// <summary>A fixed bullet that attacks for a while.</summary>
public interface IBulletFixAttackSustained
{
    void Attack(Unit target, AttackInfo attackInfo, float duration);
    void EndAttack();
}
