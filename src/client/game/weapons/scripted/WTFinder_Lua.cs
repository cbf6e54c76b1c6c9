namespace Game;

/// <summary>The scripted finder of a weapon in a slot.</summary>
public sealed class WTFinder_Lua(string clazz) : ScriptedFinder(clazz), IWeaponTargetFinder
{
    public void OnNew(Unit? unit, SceneObject shooter, Weapon weapon) => Call(nameof(OnNew)).With(unit, shooter, weapon).Run();
    public Unit? Set(Unit target) => Call(nameof(Set)).With(target).Result<Unit>();
    public Unit? Find() => Call(nameof(Find)).Result<Unit>();
}
