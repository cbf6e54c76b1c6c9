/*
 * Puts two small classes under paths of chosen client folders, lets one use a constant of the
 * other, and compares the ids that LayerAnalyzer reports with those of the row; a row without ids
 * expects none.
 */
using Analyzers;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace AnalyzerTests;

public class LayerAnalyzerTests
{
    /// <summary>
    /// The mark lifts LAYER2 but not LAYER1: game/battle may use a marked class of lobby/shell,
    /// while framework/core may not.
    /// </summary>
    [Theory]
    [InlineData("game/battle", "framework/core", "")]
    [InlineData("framework/core", "game/shared", "", "LAYER1")]
    [InlineData("framework/core", "lobby/shell", "[OpenToRules]", "LAYER1")]
    [InlineData("network", "game/playerdata", "")]
    [InlineData("game/battle", "game/presentation", "")]
    [InlineData("game/battle", "lobby/shell", "", "LAYER2")]
    [InlineData("platform", "startup", "", "LAYER2")]
    [InlineData("game/battle", "lobby/shell", "[OpenToRules]")]
    [InlineData("game/presentation", "lobby/shell", "")]
    public async Task OnlyUsesThatGoUpwardsAreRefused(string user, string owner, string mark, params string[] expected)
    {
        // The folders are given by these paths alone and nothing is read from disk; the attribute
        // is declared so that the mark binds.
        SyntaxTree[] files =
        [
            CSharpSyntaxTree.ParseText("class User { int n = Used.count; }", path: $"/work/src/client/{user}/User.cs"),
            CSharpSyntaxTree.ParseText($"{mark} class Used {{ public const int count = 1; }}", path: $"/work/src/client/{owner}/Used.cs"),
            CSharpSyntaxTree.ParseText("class OpenToRulesAttribute : System.Attribute;"),
        ];
        var compilation = CSharpCompilation.Create("Test", files, [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)]);
        var found = await compilation.WithAnalyzers([new LayerAnalyzer()]).GetAnalyzerDiagnosticsAsync();
        Assert.Equal(expected, found.Select(one => one.Id));
    }
}
