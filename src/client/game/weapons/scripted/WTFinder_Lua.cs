namespace Game;

/// <summary>The scripted finder of a weapon in a slot.</summary>
public sealed class WTFinder_Lua(string clazz) : ScriptedFinder(clazz), IWeaponTargetFinder
{
    public void OnNew(Unit? unit, SceneObject shooter, Weapon weapon) { }
    public Unit? Set(Unit target) => null;
    public Unit? Find() => null;
}
