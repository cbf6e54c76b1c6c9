namespace Game;

/// <summary>A unit that knows who has called it. Some kinds fly by themselves, past their hull and through all others.</summary>
public class QXUnitAI_Summoned : QXUnitAI
{
    /// <summary>Who flies by himself keeps so far from the edge of the field.</summary>
    private const float margin = 100;

    protected QXUnitAI_Summoner? _summoner;

    protected bool isSummonerThere => _summoner != null && summonerUnit != null && summonerUnit.isAlive;

    /// <summary>It is on the left of its summoner, seen in their direction of travel.</summary>
    protected bool isOnTheLeft => moveEndPosY > 0 ? unit.position.x < summonerUnit!.position.x : unit.position.x > summonerUnit!.position.x;

    public override void Init(Unit enemyBase, int player, int chl, Unit? summoner)
    {
        _summoner = summoner != null ? summoner.sceneObject.Get<QXUnitAI_Summoner>() : null;
        base.Init(enemyBase, player, chl, summoner);
    }

    /// <summary>Puts the unit at a place of the plane, as far as that lies on the field.</summary>
    protected void PlaceOnField(Vector2 place)
    {
        var (x, y) = (QXBattle.battleFieldMaxHalfX - margin, QXBattle.battleFieldMaxHalfY - margin);
        sceneObject.position = new Vector3(Math.Clamp(place.x, -x, x), Math.Clamp(place.y, -y, y), sceneObject.position.z);
    }
}
