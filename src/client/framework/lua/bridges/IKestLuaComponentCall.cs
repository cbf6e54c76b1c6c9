namespace KestLua;

/// <summary>A component that scripts and host call by the name of its class, whichever side it is written on.</summary>
public interface IKestLuaComponentCall
{
    IKestMessage? OnCall(IKestMessage message);
    bool IsType(string typeName);
}
