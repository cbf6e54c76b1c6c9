/*
 * Supplies the function objects that a step names and passes the step's events on to them.
 * PrepareFunctions fills the list anew for each step: it looks for a child of nodeFunction with
 * the name, and otherwise makes one from a registered class or a script. A failure is logged and
 * confined to the function that caused it.
 */
namespace Game;

/// <content>The step functions that a step names; each is made once and then found again by its name.</content>
public sealed partial class KestUIGuideItemExcutor
{
    private const string scriptPrefix = "Lua_";
    private const string classPrefix = "UIGuideFunction_";

    private void PrepareFunctions()
    {
        // This empties just the list; the objects stay below nodeFunction to be found again.
        function.Clear();
        foreach (var info in item.functions.Where(info => info.name != ""))
        {
            try
            {
                var step = guide.nodeFunction.Find(info.name)?.Get<KestUIGuideFunction>() ?? MakeFunction(info.name);
                if (step == null) continue;
                // A reused function still holds the data of its last step, so Init runs each time.
                // One whose Init throws isn't added.
                step.Init(info, item);
                function.Add(step);
            }
            catch (Exception error)
            {
                KestLog.MWarning(nameof(KestUIGuideItemExcutor), $"Function cannot find or create, name={info.name},ex={error.Message}");
            }
        }
    }

    private KestUIGuideFunction? MakeFunction(string name)
    {
        if (name.StartsWith(scriptPrefix, StringComparison.Ordinal)) return MakeScriptedFunction(name);
        // "Shop" looks for the class "UIGuideFunction_Shop"; a name without a class gives null and
        // is left out.
        var type = ClassRegistry<KestUIGuideFunction>.Find(classPrefix + name);
        return type is null ? null : (KestUIGuideFunction)new SceneObject(name, guide.nodeFunction).Add(type);
    }

    private KestUIGuideFunctionLua MakeScriptedFunction(string name)
    {
        // "Lua_Shop" becomes the class "UIGuideFunction_Shop", while the object keeps the full
        // name by which it is searched for.
        var className = classPrefix + name[scriptPrefix.Length..];
        var scripted = new SceneObject(name, guide.nodeFunction).Add<KestUIGuideFunctionLua>();
        scripted.LuaAwake(className, $"UIGuide/{className}");
        return scripted;
    }

    /// <summary>One function that fails keeps neither the others nor the step from going on.</summary>
    private void TellFunctions(Action<KestUIGuideFunction> tell)
    {
        // Loops over a copy, because what a function does when told may change the list.
        foreach (var step in function.ToArray())
        {
            try
            {
                tell(step);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error, step);
            }
        }
    }
}
