/*
 * Gives a named permission with its amount to QXWorldData.permissions and rolls back the same
 * pair; its texts come from InfoPlayerPermission.
 */
namespace Game;

/// <summary>A permission, such as to find better affixes.</summary>
public class RewardPlayerPermission : RewardBase
{
    public RewardPlayerPermission() { }
    public RewardPlayerPermission(string name, int count = 1) => Init(name, count);

    public override RewardClazz clazz => RewardClazz.PlayerPermission;
    /// <summary>
    /// Empty, not null, for an unknown name.
    /// </summary>
    public override string desc => InfoPlayerPermission.Get(name)?.desc ?? "";
    public override string descInlineIcon => "";
    public override string shortDesc => nameText;
    public override string longDesc => $"{Head(nameText)}\n{desc}";

    public RewardPlayerPermission Init(string name, int count = 1)
    {
        // An unknown name is not refused: it gets quality 0. The icon doesn't depend on the name.
        Set(name, count, InfoPlayerPermission.Get(name)?.quality ?? 0, InfoPlayerPermission.icon ?? GoodsIcons.unknown);
        return this;
    }

    public override void AS_ApplyAdd(Json req) => QXWorldData.permissions.AS_Add(new PlayerPermissionValue(name, amount), req);
    public override void ASRollback() => QXWorldData.permissions.ASRollback_Add(new PlayerPermissionValue(name, amount));
}
