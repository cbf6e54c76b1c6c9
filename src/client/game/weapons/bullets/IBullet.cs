namespace Game;

/// <summary>A shot, beam or area that is made once, used many times, and pooled in between.</summary>
public interface IBullet : IBattleObject
{
    Model model { get; }

    /// <summary>Once, when the object is made.</summary>
    void OnNew(Model model, InfoBullet infoBullet, int faction);

    /// <summary>Begins one use; sets everything that belongs to it.</summary>
    void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo);

    void OnFree();
}
