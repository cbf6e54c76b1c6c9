namespace Game;

/// <summary>The frames of the ship that is looked at; locked slots get none.</summary>
public class QXUnitViewUnitPartList : UnitPartList<QXUnitViewUIEvent>
{
    protected override SceneObject? LockedFrame() => null;

    protected override int WeaponLevelOf(Part hull) => 0;
}
