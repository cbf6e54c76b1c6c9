namespace Game;

/// <summary>A simple unit that only crosses the field; it takes no commands.</summary>
public sealed class QXUnitAI_Merchant : QXUnitAI
{
    private MerchantRoute? route;

    public void SetMerchant(Vector3 startPos, Vector3 dstPos, OnMerchantEvent callOnArrive, OnMerchantEvent callOnDead) =>
        route = new MerchantRoute(unit, startPos, dstPos, callOnArrive, callOnDead);

    protected override void OnStep() => route?.Step();
}
