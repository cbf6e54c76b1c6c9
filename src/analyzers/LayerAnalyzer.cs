using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Analyzers;

/// <summary>Holds the client to its layers: the framework knows nothing of the game, and the rules only the screens that allow it.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LayerAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor framework = Rule("LAYER1", "The framework uses the game",
        "The framework can't use '{0}', which belongs to the game; let the game hand in what is needed");

    private static readonly DiagnosticDescriptor rules = Rule("LAYER2", "A rule uses a screen",
        "'{0}' belongs to the screens; move it to src/client/game, or mark it [OpenToRules(\"why\")] if the rules have to call it");

    private enum Layer { Framework, Rules, BattleScreens, Screens }

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [framework, rules];

    private static DiagnosticDescriptor Rule(string id, string title, string message) =>
        new(id, title, message, "Layers", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxNodeAction(Check, SyntaxKind.IdentifierName, SyntaxKind.GenericName);
    }

    private static void Check(SyntaxNodeAnalysisContext context)
    {
        if (LayerOf(context.Node.SyntaxTree) is not { } user || user >= Layer.BattleScreens) return;
        if (context.Node is IdentifierNameSyntax { IsVar: true }) return;
        if (context.SemanticModel.GetSymbolInfo(context.Node, context.CancellationToken).Symbol is not INamedTypeSymbol used) return;
        if (LayerOf(used) is not { } owner || owner <= user) return;
        if (user == Layer.Rules && (owner == Layer.BattleScreens || IsOpenToRules(used))) return;
        context.ReportDiagnostic(Diagnostic.Create(user == Layer.Framework ? framework : rules, context.Node.GetLocation(), used.Name));
    }

    private static bool IsOpenToRules(INamedTypeSymbol? type) =>
        type is not null
        && (type.GetAttributes().Any(mark => mark.AttributeClass?.Name == "OpenToRulesAttribute") || IsOpenToRules(type.ContainingType));

    /// <summary>A class that is written in several layers belongs to the lowest.</summary>
    private static Layer? LayerOf(INamedTypeSymbol type) => type.Locations.Min(place => LayerOf(place.SourceTree));

    private static Layer? LayerOf(SyntaxTree? file)
    {
        const string client = "src/client/";
        var path = file?.FilePath.Replace('\\', '/') ?? "";
        var start = path.LastIndexOf(client, StringComparison.Ordinal);
        if (start < 0) return null;
        bool IsIn(string folder) => string.CompareOrdinal(path, start + client.Length, folder, 0, folder.Length) == 0;
        if (IsIn("framework/")) return Layer.Framework;
        if (IsIn("game/presentation/")) return Layer.BattleScreens;
        return IsIn("game/") || IsIn("network/") || IsIn("platform/") ? Layer.Rules : Layer.Screens;
    }
}
