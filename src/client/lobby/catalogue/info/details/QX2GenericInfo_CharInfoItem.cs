/*
 * Decides in Show, by the name of its object, whether the unit has this value, and hides the
 * object if not. Otherwise RowOf pairs the number with the press text, most of which the unit's
 * info objects write into a collector.
 */
namespace Game;

/// <summary>One value of a standard unit, chosen by the name of its object; it hides where the unit has none.</summary>
public class QX2GenericInfo_CharInfoItem : ValueRow
{
    public void Show(Unit unit, bool isHighHp)
    {
        var weapon = unit.sceneObject.Get<Weapon>();
        // RowOf reads the weapon unchecked for Attack and FireDistance, so these two may apply
        // only with a living weapon whose attack isn't 0. A name that isn't listed stays visible.
        var applies = name switch
        {
            "MoveSpeed" => unit.engine.moveSpeed > 1,
            "ShieldHP" => unit.shieldInfo.shieldEnable && !unit.name.Contains("Turret"),
            "Attack" or "FireDistance" => weapon.Living() is { attackInfo.attack: not 0 },
            _ => true,
        };
        sceneObject.SetActive(applies);
        if (applies) ShowValue(RowOf(unit, weapon!));
    }

    public void EnableItem() => sceneObject.SetActive(true);

    public void DisableItem() => sceneObject.SetActive(false);

    private (int, string)? RowOf(Unit unit, Weapon weapon) => name switch
    {
        "Score" => ScoreOf(unit),
        "HP" => (unit.hp, Collect(unit.mainInfo.ToInfoText)),
        "MoveSpeed" => (unit.engine.moveSpeed, Collect(unit.engineInfo.ToInfoText)),
        "ShieldHP" => (unit.shieldInfo.shieldHp.total, Collect(unit.shieldInfo.ToInfoText)),
        "Attack" => (weapon.dps, Collect(rows => weapon.weaponInfo!.ToInfoText(weapon, rows, showFireDistance: false))),
        "FireDistance" => ((int)MathF.Round(weapon.weaponInfo!.fireDistance), weapon.weaponInfo.ToFireDistanceText()),
        _ => null,
    };

    /// <summary>
    /// Gives each writer a new collector, so the rows of one value don't run into another's.
    /// </summary>
    private static string Collect(Action<PartShowContentCollector> write)
    {
        var rows = new PartInfoCollector();
        write(rows);
        return rows.ToString();
    }
}
