/*
 * Compiles each script with LuaJIT without running it, and reads from the bytecode listing which
 * globals and fields it uses. The constructor first gathers the known names from all scripts, C#
 * sources and templates; UnknownIn then reports each name a script reads that is neither among
 * these nor found in the running Lua state. A name is known if it occurs anywhere, whatever object
 * it belongs to, so this finds misspellings and not wrong types.
 */
using System.Text.RegularExpressions;

namespace ClientTests;

/// <summary>Finds misspelt names in scripts, also in branches that no test runs.</summary>
[Trait("Category", "GameContent")]
public sealed partial class ScriptNamesTests : ScriptTests
{
    /// <summary>The compiler's own listing tells what a script reads and writes: `0003  GGET  0  1  ; "print"`.</summary>
    private const string lister = """
        local code, lines = ..., {}
        for _, name in ipairs({ "jit.vmdef", "jit.bc" }) do
            package.preload[name] = loadfile(package.searchpath(name, package.path))
        end
        local out = { write = function(_, ...) lines[#lines + 1] = table.concat({ ... }) end, flush = function() end }
        require("jit.bc").dump(assert(loadstring(code)), out, true)
        return table.concat(lines)
        """;

    /// <summary>
    /// A Lua expression that is true if any loaded library has a field called x; it makes names
    /// such as string.format known. rawget keeps metatables from answering for the library.
    /// </summary>
    private const string inLibrary = "(function() for _, library in pairs(package.loaded) do "
        + "if type(library) == 'table' and rawget(library, x) ~= nil then return true end end return false end)()";

    private readonly HashSet<string> globals, members;

    public ScriptNamesTests()
    {
        // Scripts under src add known names too, though only those under content are checked.
        SourceFile[] scripts = [.. SourceFile.All("content", "*.lua"), .. SourceFile.All("src", "*.lua")];
        globals = [.. scripts.SelectMany(script => NamesIn(script.text, "GSET"))];
        members =
        [
            .. SourceFile.All("src", "*.cs").Concat(SourceFile.All("content", "*.template")).SelectMany(file => Word().Matches(file.text))
                .Concat(scripts.SelectMany(script => Field().Matches(script.text))).Select(match => match.Value),
            .. scripts.SelectMany(script => NamesIn(script.text, "TSETS")),
        ];
    }

    [Fact]
    public void EveryNameInAScriptIsKnown() => Mistakes.AssertNone(SourceFile.All("content", "*.lua").SelectMany(UnknownIn));

    [Fact]
    public void AMisspeltNameIsToldWithItsPlace()
    {
        var script = new SourceFile("a.lua", """
            local self = {}
            if self.page then prnt(self.page.isShown) end
            function Never() self.page:ShowPageImpl(string.format("%d", 1)) end
            """);
        // Never is assigned in the script but not read, so it is not looked up. ShowPageImpl
        // stands in this test, but the constructor reads no test sources, so it remains unknown.
        Assert.Equal(["a.lua:2: nothing is called prnt", "a.lua:3: nothing has a ShowPageImpl"], UnknownIn(script));
    }

    private IEnumerable<string> UnknownIn(SourceFile script) =>
        NamesIn(script.text, "GGET").Where(name => !IsGlobal(name)).Select(name => $"{PlaceOf(script, name)}: nothing is called {name}")
            .Concat(NamesIn(script.text, "TGETS").Where(name => !IsMember(name))
                .Select(name => $"{PlaceOf(script, name)}: nothing has a {name}"));

    private bool IsGlobal(string name) => globals.Contains(name) || Eval<bool>("_G[x] ~= nil", name);

    /// <summary>Scripts reach events and indexers by the names that the compiler gives them.</summary>
    private bool IsMember(string name) =>
        members.Contains(Accessor().Replace(name, "")) || Eval<bool>(inLibrary, name);

    /// <summary>
    /// Loading the code only compiles it, so names in branches and functions that never run are
    /// listed as well. Code that does not compile stops at the assert. Distinct gives one message
    /// for each name in a script.
    /// </summary>
    private IEnumerable<string> NamesIn(string code, string operation) =>
        Operand().Matches(Script(lister).With(code).Result<string>()!)
            .Where(match => match.Groups["operation"].Value == operation).Select(match => match.Groups["name"].Value).Distinct();

    /// <summary>
    /// Points to the first place where the name stands as a whole word, which may come before the
    /// use that is meant.
    /// </summary>
    private static string PlaceOf(SourceFile script, string name) => script.PlaceOf(Regex.Match(script.text, $@"\b{name}\b"));

    [GeneratedRegex("""(?<operation>GGET|GSET|TGETS|TSETS)\s.*; "(?<name>\w+)"$""", RegexOptions.Multiline)]
    private static partial Regex Operand();

    [GeneratedRegex(@"[A-Za-z_]\w*")]
    private static partial Regex Word();

    /// <summary>
    /// Finds fields set in a table constructor, { page = 1 }, whose constant values LuaJIT stores
    /// in a template table without a TSETS. The [^=] keeps the comparison page == 1 out.
    /// </summary>
    [GeneratedRegex(@"\w+(?=\s*=[^=])")]
    private static partial Regex Field();

    /// <summary>
    /// Lets add_Closed pass if Closed is known, since C# source has only the name of the event.
    /// </summary>
    [GeneratedRegex("^(add|remove|get|set)_")]
    private static partial Regex Accessor();
}
