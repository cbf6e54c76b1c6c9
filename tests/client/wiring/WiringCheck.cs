/*
 * Loads the finished templates and scenes once, runs the Lua files their bridges name, and then
 * reports what doesn't fit together. InTrees looks at components for unset references, unanswered
 * messages, undefined Lua tables and lacking texts; InScript looks at paths in script sources.
 * Both yield readable lines lazily, so the game and its Lua state must still be running when the
 * results are enumerated.
 */
using System.Reflection;
using System.Text.RegularExpressions;

namespace ClientTests;

/// <summary>Finds the loose ends between templates, components and scripts, in a game that has been started.</summary>
internal sealed partial class WiringCheck
{
    /// <summary>
    /// Filled before the constructor's body runs, which already walks the components.
    /// </summary>
    private readonly ContentTree[] trees = ContentTree.LoadFinished();
    private readonly NullabilityInfoContext nullability = new();

    /// <summary>
    /// Running the files defines the tables and functions that IsDefined and Answers look up later;
    /// without it they would be reported as missing.
    /// </summary>
    internal WiringCheck()
    {
        foreach (var bridge in components.OfType<KestLuaBridge>().Where(bridge => bridge.luaFile != ""))
            KestLuaClient.DoFile(bridge.luaFile);
    }

    private IEnumerable<Component> components => trees.SelectMany(tree => tree.components);

    /// <summary>
    /// A component can give several unset references but at most one loose end; OfType drops the
    /// null that stands for none.
    /// </summary>
    internal IEnumerable<string> InTrees(TextKeys texts) =>
        from tree in trees
        from component in tree.components
        from mistake in UnsetReferences(component).Append(LooseEnd(tree, component, texts)).OfType<string>()
        select $"{tree.PlaceOf(component)}: {mistake}";

    /// <summary>Sees the paths that stand in a script as they are, and asks only that some file has them.</summary>
    internal IEnumerable<string> InScript(SourceFile script) =>
        from use in Search().Matches(script.text)
        let path = use.Groups["path"].Value
        where !trees.SelectMany(tree => tree.objects).Any(each => each.name == path || each.Find(path) != null)
        select $"{script.PlaceOf(use)}: no template or scene has \"{path}\"";

    /// <summary>
    /// The first arm that fits wins. A bridge without a table name is passed over, not reported.
    /// </summary>
    private string? LooseEnd(ContentTree tree, Component component, TextKeys texts) => component switch
    {
        Control { sends: not "" } control when !IsAnswered(control, tree) => $"nobody answers \"{control.sends}\"",
        KestLuaBridge bridge when TableOf(bridge) is { Length: > 0 } table && !IsDefined(table) => $"no script defines {table}",
        LocalizedText text => texts.WhatLacks(text),
        _ => null,
    };

    /// <summary>
    /// GetMembers gives the public members, inherited ones included.
    /// </summary>
    private IEnumerable<string> UnsetReferences(Component component) =>
        from member in component.GetType().GetMembers()
        where member.IsDefined(typeof(AuthoredAttribute)) && IsUnset(member, component)
        select $"{component.GetType().Name}.{member.Name} is not set";

    /// <summary>
    /// Null counts as a mistake just where the declared type forbids it, so a member marked with a
    /// question mark may stay empty.
    /// </summary>
    private bool IsUnset(MemberInfo member, Component component) => member switch
    {
        FieldInfo field => field.GetValue(component) is null && nullability.Create(field).ReadState == NullabilityState.NotNull,
        PropertyInfo property => property.GetValue(component) is null && nullability.Create(property).ReadState == NullabilityState.NotNull,
        _ => false,
    };

    // Code may hang a template, such as the row of a list, below whoever answers; a sample shows whether it does.
    private bool IsAnswered(Control control, ContentTree tree)
    {
        // An explicit receiver is the sole candidate. Without one, a control in a scene is limited
        // to its own line of objects, while one in a template may be answered by a component of
        // any tree.
        var candidates = control.to != null ? control.to.components
            : tree.isScene ? ScreenPath.Line(control.sceneObject).SelectMany(above => above.components)
            : components;
        return candidates.Any(candidate => Answers(candidate, control.sends));
    }

    private static bool Answers(Component component, string message)
    {
        // Table Shop and message OnClose look up Shop.OnClose. The handle is disposed on return,
        // and using accepts the null of components without a table.
        using var function = component is KestLuaBridge bridge && TableOf(bridge) is { Length: > 0 } table
            ? KestLuaClient.GetFunction($"{table}.{message}")
            : null;
        // A bridge whose table lacks the function can still answer as a component.
        return function is not null || Messages.Answers(component, message);
    }

    private static string TableOf(KestLuaBridge bridge) => bridge switch
    {
        KestLuaClassBridge byClass => byClass.luaClassName,
        KestLuaModuleBridge byModule => byModule.luaModule,
        _ => "",
    };

    private static bool IsDefined(string table)
    {
        using var found = KestLuaClient.instance!.lua!.GetTable(table);
        return found is not null;
    }

    /// <summary>
    /// Matches :Find("Top/Gold") or .FindDeep("Gold"), but not Find("Row" .. i), because the
    /// bracket must close right after the quoted path.
    /// </summary>
    [GeneratedRegex("""[:.]Find(Deep|Active)?\("(?<path>[^"]+)"\)""")]
    private static partial Regex Search();
}
