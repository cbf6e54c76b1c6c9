namespace Game;

/// <summary>The scripted finder of a unit that turns as a whole.</summary>
public sealed class UTFinder_Lua(string clazz) : ScriptedFinder(clazz), IUnitTargetFinder
{
    public void OnNew(Unit unit) => Call(nameof(OnNew)).With(unit).Run();
    public void Set(Unit? target) => Call(nameof(Set)).With(target).Run();
    public bool CanFire() => Call(nameof(CanFire)).Result<bool>();
}
