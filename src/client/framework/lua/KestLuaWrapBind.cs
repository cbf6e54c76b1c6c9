namespace KestLua;

/// <summary>Makes the host's classes known to the scripts when they start.</summary>
public abstract class KestLuaWrapBind
{
    static KestLuaWrapBind() => Engine.OnReset(() => instance = null);

    /// <summary>The binder that the client uses; made before the scripts start.</summary>
    public static KestLuaWrapBind? instance { get; protected set; }

    public abstract void Bind(LuaState state);
}
