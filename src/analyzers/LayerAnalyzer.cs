/*
 * Reports an error where a file of the framework or the rules names a type from a layer it may not
 * use. The layer of a type follows from the path of the files that declare it. When a compilation
 * starts, `Initialize` builds a table from type names to layers; `CheckFile` then goes through
 * each file, sorts out most names by that table and asks the semantic model about the rest. A
 * layer of null means outside the client, and such types are not reported.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Analyzers;

/// <summary>
/// Holds the client to its layers: the framework knows nothing of the game, and the rules only the screens that allow it.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LayerAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor framework = Rule("LAYER1", "The framework uses the game",
        "The framework can't use '{0}', which belongs to the game; let the game hand in what is needed");

    private static readonly DiagnosticDescriptor rules = Rule("LAYER2", "A rule uses a screen",
        "'{0}' belongs to the screens; move it to src/client/game, or mark it [OpenToRules(\"why\")] if the rules have to call it");

    /// <summary>
    /// From lowest to highest; the checks compare these values and take their minimum, so the order
    /// is part of the rule.
    /// </summary>
    private enum Layer { Framework, Rules, BattleScreens, Screens }

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [framework, rules];

    private static DiagnosticDescriptor Rule(string id, string title, string message) =>
        new(id, title, message, "Layers", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override void Initialize(AnalysisContext context)
    {
        // Files may be checked at the same time; they share only the lookup, which doesn't change
        // once it is built.
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(start =>
        {
            var layersByName = start.Compilation.GetSymbolsWithName(_ => true, SymbolFilter.Type).OfType<INamedTypeSymbol>()
                .Where(type => type.ContainingType is null)
                .ToLookup(type => type.Name, LayerOf);
            start.RegisterSemanticModelAction(file => CheckFile(file, layersByName));
        });
    }

    /// <summary>Finding out what a name means is slow, so it is only done for names that a class of a higher layer has.</summary>
    private static void CheckFile(SemanticModelAnalysisContext context, ILookup<string, Layer?> layersByName)
    {
        var file = context.SemanticModel.SyntaxTree;
        // Both kinds of screens may use every layer, so their files need no check, and neither do
        // files outside the client.
        if (LayerOf(file) is not { } user || user >= Layer.BattleScreens) return;
        var highestAllowed = user == Layer.Rules ? Layer.BattleScreens : Layer.Framework;
        foreach (var name in file.GetRoot().DescendantNodes().OfType<SimpleNameSyntax>())
        {
            // Several types can share a name, so one in a higher layer is enough to look closer. A
            // null layer compares as false, and an unknown name gives an empty sequence.
            if (!layersByName[name.Identifier.ValueText].Any(layer => layer > highestAllowed)) continue;
            if (context.SemanticModel.GetSymbolInfo(name).Symbol is not INamedTypeSymbol used) continue;
            // Asks again for the type that is really meant, as the table knows only names. Written
            // as `!(a > b)` because a null layer must be passed over; `a <= b` would be false for
            // null too, and the type would be reported. The mark opens a type to the rules, not to
            // the framework.
            if (!(LayerOf(used) > highestAllowed) || user == Layer.Rules && IsOpenToRules(used)) continue;
            context.ReportDiagnostic(Diagnostic.Create(user == Layer.Framework ? framework : rules, name.GetLocation(), used.Name));
        }
    }

    /// <summary>
    /// Goes outwards, so a mark on a type also opens those nested in it.
    /// </summary>
    private static bool IsOpenToRules(INamedTypeSymbol? type) =>
        type is not null
        && (type.GetAttributes().Any(mark => mark.AttributeClass?.Name == "OpenToRulesAttribute") || IsOpenToRules(type.ContainingType));

    /// <summary>A class that is written in several layers belongs to the lowest.</summary>
    private static Layer? LayerOf(INamedTypeSymbol type) => type.Locations.Min(place => LayerOf(place.SourceTree));

    private static Layer? LayerOf(SyntaxTree? file)
    {
        const string client = "src/client/";
        var path = file?.FilePath.Replace('\\', '/') ?? "";
        // The last match counts, so a repository that itself lies below some `src/client/` is
        // still read by its own folders.
        var start = path.LastIndexOf(client, StringComparison.Ordinal);
        if (start < 0) return null;
        bool IsIn(string folder) => string.CompareOrdinal(path, start + client.Length, folder, 0, folder.Length) == 0;
        if (IsIn("framework/")) return Layer.Framework;
        // Has to come before `game/`, which would claim these files for the rules. What no test
        // matches, such as `src/client/Program.cs`, belongs to the screens.
        if (IsIn("game/presentation/")) return Layer.BattleScreens;
        return IsIn("game/") || IsIn("network/") || IsIn("platform/") ? Layer.Rules : Layer.Screens;
    }
}
