using KestLua;

namespace Game;

/// <summary>Base of target finders that have an object of a script class; they find nobody and are never on target.</summary>
public abstract class ScriptedFinder(string clazz)
{
    public LuaTable? lua { get; private set; } = ScriptClass.CreateObject("TargetFinder", clazz);

    public Unit? GetTarget() => null;
    public bool RotateToTarget(float rotateSpeed) => false;
    public bool VirtualRotateToTarget(float rotateSpeed, Vector3 position, ref float heading) => false;

    public void OnDelete()
    {
        lua?.Dispose();
        lua = null;
    }
}
