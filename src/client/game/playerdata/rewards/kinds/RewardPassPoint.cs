namespace Game;

/// <summary>Points of the season's pass.</summary>
public class RewardPassPoint : RewardBase
{
    public RewardPassPoint() { }
    public RewardPassPoint(int count) => Init(count);

    public override RewardClazz clazz => RewardClazz.PassPoint;

    public RewardPassPoint Init(int count)
    {
        Set("", count, 0, GoodsIcons.Common($"{clazz}"));
        return this;
    }

    public override void AS_ApplyAdd(Json req) => QXWorldData.passState.AS_PointAdd(amount, req);

    /// <summary>The pass can't give points back; they stay until it is read from the server again.</summary>
    public override void ASRollback() { }
}
