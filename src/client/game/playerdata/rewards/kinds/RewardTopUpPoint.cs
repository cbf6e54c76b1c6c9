namespace Game;

/// <summary>Points for a purchase. They are only shown: the server alone grants them.</summary>
public class RewardTopUpPoint : RewardBase
{
    public RewardTopUpPoint() { }
    public RewardTopUpPoint(int count, int quality = -1) => Init(count, quality);

    public override RewardClazz clazz => RewardClazz.TopUpPoint;

    public RewardTopUpPoint Init(int count, int quality = -1)
    {
        Set("", count, Math.Max(quality, 0), GoodsIcons.Common($"{clazz}"));
        return this;
    }

    public override void AS_ApplyAdd(Json req) => EngineLog.Error("RewardTopUpPoint.AS_ApplyAdd 不适用AS方法");
    public override void ASRollback() { }
}
