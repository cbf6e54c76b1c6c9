namespace Game;

/// <summary>An assembled unit that only crosses the field; on the enemy's side it counts as a boss.</summary>
public sealed class QXUnitAI_MerchantPrefab : QXUnitAI_Super
{
    private MerchantRoute? route;

    public void SetMerchant(Vector3 startPos, Vector3 dstPos, OnMerchantEvent callOnArrive, OnMerchantEvent callOnDead) =>
        route = new MerchantRoute(unit, startPos, dstPos, callOnArrive, callOnDead);

    protected override void OnStep() => route?.Step();
}
