namespace Game;

/// <summary>Hears that a merchant has arrived, or that it has died.</summary>
public delegate void OnMerchantEvent();

/// <summary>The way of a merchant straight across the field; it never fires.</summary>
internal sealed class MerchantRoute
{
    private readonly Unit unit;
    private readonly Vector3 endPos, way;
    private readonly OnMerchantEvent callOnArrive;
    private bool hasArrived;

    /// <summary>An assembled ship drives on while it turns, and may miss the very point; it would circle around it for ever.</summary>
    private bool isPastEnd => Vector3.Dot(endPos - unit.sceneObject.position, way) <= 0;

    internal MerchantRoute(Unit unit, Vector3 startPos, Vector3 dstPos, OnMerchantEvent callOnArrive, OnMerchantEvent callOnDead)
    {
        this.unit = unit;
        endPos = dstPos;
        way = dstPos - startPos;
        this.callOnArrive = callOnArrive;
        unit.sceneObject.position = startPos + new Vector3(0, 0, -0.5f);
        unit.sceneObject.up = dstPos - startPos;
        unit.onDie += _ => callOnDead();
    }

    internal void Step()
    {
        if (hasArrived || unit.isDie) return;
        unit.Fire(FireControl.Release);
        if (QXBattle.isGameStop) unit.MoveTo(default);
        else if (KestDir2D.DistanceLessThan(unit.sceneObject.position, endPos, 1) || isPastEnd) Arrive();
        else unit.MoveTo(KestMath.Z(endPos, 1));
    }

    private void Arrive()
    {
        hasArrived = true;
        callOnArrive();
        QXBattle.Unlist(unit.sceneObject.Get<QXUnitAI>()!, unit.playerId);
        unit.Free();
    }
}
