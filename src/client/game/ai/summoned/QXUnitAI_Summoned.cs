namespace Game;

/// <summary>A unit that knows who has called it. Some kinds fly by themselves, past their hull and through all others.</summary>
public class QXUnitAI_Summoned : QXUnitAI
{
    /// <summary>A unit that flies by itself keeps so far from the edge of the field.</summary>
    private const float margin = 100;

    protected QXUnitAI_Summoner? _summoner;

    protected bool isSummonerThere => _summoner != null && summonerUnit != null && summonerUnit.isAlive;

    /// <summary>Whether the unit is on the left of its summoner, seen in their direction of travel.</summary>
    protected bool isOnTheLeft => (unit.position.x - summonerUnit!.position.x) * forward < 0;

    public override void Init(Unit enemyBase, int player, int chl, Unit? summoner)
    {
        _summoner = summoner != null ? summoner.sceneObject.Get<QXUnitAI_Summoner>() : null;
        base.Init(enemyBase, player, chl, summoner);
    }

    /// <summary>Puts the unit at a place of the plane, as far as that lies on the field.</summary>
    protected void PlaceOnField(Vector2 place)
    {
        var halfWidth = QXBattle.battleFieldMaxHalfX - margin;
        var halfHeight = QXBattle.battleFieldMaxHalfY - margin;
        var x = Math.Clamp(place.x, -halfWidth, halfWidth);
        var y = Math.Clamp(place.y, -halfHeight, halfHeight);
        sceneObject.position = sceneObject.position with { x = x, y = y };
    }
}
