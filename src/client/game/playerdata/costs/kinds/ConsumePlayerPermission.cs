/*
 * Makes a permission a condition of an action: the check goes through the same call as a payment,
 * but a rollback has nothing to return. Texts other than the failure message are empty, so the
 * condition shows up only when it isn't met.
 */
namespace Game;

/// <summary>A permission that the player has to show. He keeps it, and screens don't name it.</summary>
public class ConsumePlayerPermission : ConsumeBase
{
    public ConsumePlayerPermission() { }
    public ConsumePlayerPermission(string name, int count) => Init(name, count);

    public override RewardClazz clazz => RewardClazz.PlayerPermission;
    public override string checkFailMsg => Lacking(KestLocalization.GetScene("Msg", "PermissionFailed"));
    public override string nameText => "";
    public override string desc => "";
    public override string descInlineIcon => "";
    public override string shortDesc => "";
    public override string stateText => "";

    public ConsumePlayerPermission Init(string name, int count)
    {
        // A count of 0 or less still asks for 1, and a name without an entry gets quality 0.
        Set(name, Math.Max(count, 1), InfoPlayerPermission.Get(name)?.quality ?? 0, GoodsIcons.Item($"{clazz}"));
        return this;
    }

    public override bool AS_ApplyCost(Json req, string costType) =>
        QXWorldData.permissions.AS_Cost(new PlayerPermissionValue(name, amount), req);

    public override void ASRollback() { }
}
