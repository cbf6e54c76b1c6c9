/*
 * Gives MEMerchant's rules other formations, wider margins and prefab ships; the counting, the
 * decision and the quest text are inherited.
 */
namespace Game;

/// <summary>Enemy merchants that are assembled ships, and therefore keep more distance.</summary>
public sealed class MEMerchantPrefab : MEMerchant
{
    /// <summary>
    /// Unlike in the base class, the seventh field must be there. Number 2 and unlisted numbers
    /// give one ship from the left.
    /// </summary>
    protected override Place[] ReadFormation(string[] fields) => Numbers.ParseInt(fields[6]) switch
    {
        1 => [Right()],
        3 => [Right(), Left(135, 800)],
        4 => [Right(), Right(135, 800)],
        5 => [Left(), Right(135, 800)],
        6 => [Left(), Left(135, 800)],
        _ => [Left()],
    };

    protected override void Launch(Place place)
    {
        var (start, goal) = Route(place, startMargin: 400, goalMargin: 200);
        var ai = main.CreatePrefabUnitOther(1, merchantName, _mission.level, _mission.star, typeof(QXUnitAI_MerchantPrefab));
        if (ai is QXUnitAI_MerchantPrefab merchant) merchant.SetMerchant(start, goal, OnMerchantArrive, OnMerchantDead);
    }
}
