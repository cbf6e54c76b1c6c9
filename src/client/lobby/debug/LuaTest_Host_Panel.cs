/*
 * Sends a small test message, or a plain function call, to scripts by several routes. The
 * component calls and the broadcast start from this panel's parent, so that panels beside it can
 * receive them.
 */
namespace Game;

/// <summary>The handlers of a developer's panel, one for each way by which a message gets from the host to scripts.</summary>
public sealed class LuaTest_Host_Panel : Component
{
    private SceneObject panels => sceneObject.parent!;

    public void OnClick_LuaComponentCall_Code2Lua_Panel() => CallComponent("LuaTest_Code2Lua_Panel", "MessageToCode2Lua");
    public void OnClick_LuaComponentCall_Lua_Panel() => CallComponent("LuaTest_Lua_Panel", "MessageToLua");
    public void OnClick_SendMessageCommand() => KestFacade.Init().SendMessageCommand("LuaTest.Command", Body("the facade"));
    public void OnClick_BroadcastMessage() => panels.Broadcast("MC_OnMessage", new KestMessage("BroadcastMessage", Body("a broadcast")));
    public void OnClick_CallLuaFunction() => KestLuaFunctionAgent.Call("LuaTest_Function", sceneObject);

    private static string Body(string route) => $"From {nameof(LuaTest_Host_Panel)} by {route}";

    /// <summary>
    /// If no component of that type is found, nothing is sent and nothing is reported here.
    /// </summary>
    private void CallComponent(string typeName, string message) =>
        KestLuaComponentCall.GetComponentInChildren(panels, typeName)?.OnCall(new KestMessage(message, Body($"a call of {typeName}")));
}
