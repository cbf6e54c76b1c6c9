namespace Game;

/// <summary>A unit that knows who has called it.</summary>
public class QXUnitAI_Summoned : QXUnitAI
{
    protected QXUnitAI_Summoner? _summoner;

    public override void Init(Unit enemyBase, int player, int chl, Unit? summoner)
    {
        _summoner = summoner != null ? summoner.sceneObject.Get<QXUnitAI_Summoner>() : null;
        base.Init(enemyBase, player, chl, summoner);
    }
}
