/*
 * Reports tests for null that look only at the reference of a component or scene object, or of an
 * interface that such classes implement. `Initialize` registers a callback for each form of test:
 * `?.`, `??`, `??=`, patterns and equality. Each callback finds the tested value and lets it pass
 * if `Mortals.IsFresh` says that it comes straight from a call or creation that can't hand out
 * something destroyed. The rest goes to `Report`, which asks `Mortals.RuleFor` which of the two
 * rules applies, if any.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Analyzers;

/// <summary>Refuses tests for null that don't see that an engine object was destroyed.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LifeAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor onObject = Rule("LIFE1", "A test for null that destroyed objects pass",
        "'{0}' doesn't see that the {1} was destroyed; test with '== null', '!= null' or 'if (x)', or put x.Living() in place of x");

    private static readonly DiagnosticDescriptor onInterface = Rule("LIFE2",
        "A test for null that destroyed objects behind an interface pass",
        "'{0}' doesn't see that the component behind {1} was destroyed; test with 'Alive(x)', or put x.Living() in place of x");

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [onObject, onInterface];

    private static DiagnosticDescriptor Rule(string id, string title, string message) =>
        new(id, title, message, "Life", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(start =>
        {
            // A compilation that doesn't know both engine types has nothing to check, so no
            // callback is registered.
            if (start.Compilation.GetTypeByMetadataName("Orrery.Component") is not { } component) return;
            if (start.Compilation.GetTypeByMetadataName("Orrery.SceneObject") is not { } sceneObject) return;
            // Built once for each compilation, as it walks through whole assemblies; the callbacks
            // share it and only read it.
            var mortals = new Mortals(start.Compilation, component, sceneObject);
            start.RegisterOperationAction(c => Check(c, mortals, "?.", ((IConditionalAccessOperation)c.Operation).Operation),
                OperationKind.ConditionalAccess);
            start.RegisterOperationAction(c => Check(c, mortals, "??", ((ICoalesceOperation)c.Operation).Value), OperationKind.Coalesce);
            start.RegisterOperationAction(c => Check(c, mortals, "??=", ((ICoalesceAssignmentOperation)c.Operation).Target),
                OperationKind.CoalesceAssignment);
            start.RegisterOperationAction(c => CheckPattern(c, mortals), OperationKind.ConstantPattern, OperationKind.RecursivePattern);
            start.RegisterOperationAction(c => CheckEquality(c, mortals), OperationKind.Binary);
        });
    }

    private static void Check(OperationAnalysisContext context, Mortals mortals, string test, IOperation tested)
    {
        // An implicit conversion would hide both the call that makes a value fresh and the type
        // that decides the rule.
        tested = Plain(tested);
        if (!mortals.IsFresh(tested)) Report(context, mortals, test, tested.Type);
    }

    private static void CheckPattern(OperationAnalysisContext context, Mortals mortals)
    {
        var pattern = (IPatternOperation)context.Operation;
        // Of the constants only null matters; `is 5` ends here.
        if (pattern is IConstantPatternOperation { Value.ConstantValue: not { HasValue: true, Value: null } }) return;
        // A test for another type has no second form.
        if (pattern is IRecursivePatternOperation typed && !SymbolEqualityComparer.Default.Equals(typed.MatchedType, typed.InputType))
            return;
        // Climbs out of `not`, `and` and `or` to what holds the whole pattern. In `x is not null`
        // the pattern is `null`, its parent is the negation, and above that stands the `is` with
        // `x` as its value.
        var above = pattern.Parent;
        while (above is INegatedPatternOperation or IBinaryPatternOperation) above = above.Parent;
        // Inside another pattern there is no room for a call.
        if (above is IPropertySubpatternOperation) return;
        // Only an `is` shows the tested value here. In a `switch` the parent is something else, so
        // the test is reported even for a fresh value.
        if (above is IIsPatternOperation { Value: { } tested } && mortals.IsFresh(Plain(tested))) return;
        Report(context, mortals, $"is {pattern.Syntax}", pattern.InputType);
    }

    private static void CheckEquality(OperationAnalysisContext context, Mortals mortals)
    {
        var operation = (IBinaryOperation)context.Operation;
        // With an operator method the type's own `==` decides, which is the test that the messages
        // recommend. Without one, as between an interface and null, only references are compared.
        if (operation.OperatorKind is not (BinaryOperatorKind.Equals or BinaryOperatorKind.NotEquals)
            || operation.OperatorMethod is not null) return;
        var (left, right) = (Plain(operation.LeftOperand), Plain(operation.RightOperand));
        // Null may stand on either side, so `null == x` is treated like `x == null`; a comparison
        // without null is left alone.
        var tested = IsNull(right) ? left : IsNull(left) ? right : null;
        if (tested is null || mortals.IsFresh(tested)) return;
        Report(context, mortals, operation.OperatorKind == BinaryOperatorKind.Equals ? "== null" : "!= null", tested.Type);
    }

    private static bool IsNull(IOperation operation) => operation.ConstantValue is { HasValue: true, Value: null };

    /// <summary>
    /// Explicit casts stay: `(object)x == null` is judged as a test of `object`, for which there is
    /// no rule. Implicit ones are peeled off one by one until the expression as written is reached.
    /// </summary>
    private static IOperation Plain(IOperation operation)
    {
        while (operation is IConversionOperation { IsImplicit: true } conversion) operation = conversion.Operand;
        return operation;
    }

    private static void Report(OperationAnalysisContext context, Mortals mortals, string test, ITypeSymbol? type)
    {
        // `RuleFor` answers true for an interface, false for an object and null for neither, so
        // false must still get through here.
        if (type is null || mortals.RuleFor(type) is not { } isInterface) return;
        var name = type.ToDisplayString(NullableFlowState.None, SymbolDisplayFormat.MinimallyQualifiedFormat);
        context.ReportDiagnostic(
            Diagnostic.Create(isInterface ? onInterface : onObject, context.Operation.Syntax.GetLocation(), test, name));
    }
}
