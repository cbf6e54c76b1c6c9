using System.Text;

namespace ClientTests;

/// <summary>Base of tests that run pieces of script against a fresh state.</summary>
public abstract class ScriptTests
{
    protected readonly LuaState lua;

    protected ScriptTests()
    {
        Engine.Restart();
        lua = new LuaState();
        lua.OpenClasses();
        lua.Start();
    }

    protected LuaCall Script(string code) => lua.Load(Encoding.UTF8.GetBytes(code), "=test");

    protected T? Eval<T>(string expression, object? x = null) => Script("local x = ... return " + expression).With(x).Result<T>();
}
