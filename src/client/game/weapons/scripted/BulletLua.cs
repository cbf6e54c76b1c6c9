using KestLua;

namespace Game;

/// <summary>A shot that has an object of a script class.</summary>
public sealed class BulletLua : Bullet
{
    public LuaTable? lua { get; private set; }

    /// <summary>False when the scripts make no object of this class.</summary>
    public bool LuaAwake(string clazz) => (lua = ScriptClass.CreateObject("Bullet", clazz)) is not null;

    protected override void OnDestroy() => lua?.Dispose();
}
