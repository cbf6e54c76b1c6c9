namespace Game;

/// <summary>A beam or area that stays on its unit.</summary>
public interface IBulletFix
{
    void OnNew(Model model, InfoBullet infoBullet, Unit unit);

    /// <summary>The bullet is attacking.</summary>
    bool inDoing { get; }
}
