/*
 * Answers the shared widgets from the signed-in player's catalogue and writes their choices to his
 * fleet in use. Reading goes by kind and slot number through GetInUseSource, writing through
 * SetUse; only units and custom units have numbered slots.
 */
namespace Game;

/// <summary>The rules of the fleet for standard battles.</summary>
public sealed class MainFleetArrangement : FleetArrangement
{
    private static QX2GenericSourceMainPlayerList catalogue => QXWorldData.player.sourceMainPlayerList!;

    public override bool IsInUse(QX2GenericSource source) => source.isUse;

    public override QX2GenericSource? GetInUseSource(GenericType type, int slotId) => type switch
    {
        GenericType.Unit => catalogue.GetUnitInUse(slotId),
        GenericType.BaseSkill => catalogue.GetSkillInUse(),
        GenericType.Turret => catalogue.GetTurretInUse(),
        GenericType.Base => catalogue.GetBase(),
        GenericType.CustomUnit => catalogue.GetCustomInUse(slotId),
        _ => null,
    };

    public override IEnumerable<QX2GenericSource> Candidates(GenericType type) => catalogue.OfType(type);

    /// <summary>
    /// A null source empties the slot, as an empty name or as id 0. Custom units are stored by id
    /// and the others by name; for a base nothing happens.
    /// </summary>
    public override void SetUse(GenericType type, int slotId, QX2GenericSource? source)
    {
        var fleet = QXWorldData.fleetInUse;
        var name = source?.name ?? "";
        if (type == GenericType.Unit) fleet.SetUnitInUse(name, slotId);
        else if (type == GenericType.BaseSkill) fleet.SetSkillInUse(name);
        else if (type == GenericType.Turret) fleet.SetTurretInUse(name);
        else if (type == GenericType.CustomUnit) fleet.SetCustomUnitInUse(source?.id ?? 0, slotId);
    }

    /// <summary>
    /// A base skill or turret in use may not be dragged out, but units and custom units in use may.
    /// </summary>
    public override string? DragRefusal(QX2GenericSource source) => source switch
    {
        { type: GenericType.BaseSkill, isUse: true } => KestLocalization.GetScene("Msg", "BaseSkillRemoveForbid"),
        { type: GenericType.Turret, isUse: true } => KestLocalization.GetScene("Msg", "TurretRemoveForbid"),
        _ => null,
    };

    public override void OnDriverList(bool isOpen)
    {
        QX2FleetPage.instance.Living()?.panelMain.SetActive(!isOpen);
        // Choosing the same kind again has the widgets redraw once the list of pilots is closed.
        if (!isOpen) ChangeItemType(curItemType);
    }
}
