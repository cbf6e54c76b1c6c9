namespace Game;

/// <summary>A fixed bullet that strikes once.</summary>
public interface IBulletFixAttack
{
    void Attack(Unit target, AttackInfo attackInfo);
}
