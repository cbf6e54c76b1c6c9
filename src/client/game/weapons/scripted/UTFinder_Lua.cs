namespace Game;

/// <summary>The scripted finder of a unit that turns as a whole.</summary>
public sealed class UTFinder_Lua(string clazz) : ScriptedFinder(clazz), IUnitTargetFinder
{
    public void OnNew(Unit unit) { }
    public void Set(Unit? target) { }
    public bool CanFire() => false;
}
