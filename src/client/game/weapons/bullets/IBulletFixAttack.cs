namespace Game;

/// <summary>A fixed bullet that strikes once.</summary>
public interface IBulletFixAttack
{
    /// <summary>False when the strike doesn't reach the target.</summary>
    bool Attack(Unit target, AttackInfo attackInfo);
}
