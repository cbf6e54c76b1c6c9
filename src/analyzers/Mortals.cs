using System.Collections.Generic;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Operations;

namespace Analyzers;

/// <summary>
/// Knows which types can hold something of a scene that was destroyed. Sprites and other assets live until they are unloaded.
/// </summary>
internal sealed class Mortals
{
    private readonly INamedTypeSymbol component;
    private readonly INamedTypeSymbol sceneObject;
    private readonly HashSet<ISymbol> interfaces = new(SymbolEqualityComparer.Default);

    internal Mortals(Compilation compilation, INamedTypeSymbol component, INamedTypeSymbol sceneObject)
    {
        this.component = component;
        this.sceneObject = sceneObject;
        Collect(compilation.Assembly.GlobalNamespace);
        foreach (var assembly in compilation.SourceModule.ReferencedAssemblySymbols)
            if (IsOurs(assembly)) Collect(assembly.GlobalNamespace);
    }

    /// <summary>Whether a type falls under the rule for interfaces (true) or for objects (false), or under none.</summary>
    internal bool? RuleFor(ITypeSymbol type) => type switch
    {
        ITypeParameterSymbol parameter => RuleFor(parameter),
        { TypeKind: TypeKind.Interface } => interfaces.Contains(type.OriginalDefinition) ? true : null,
        _ => IsObject(type) ? false : null,
    };

    private bool? RuleFor(ITypeParameterSymbol parameter)
    {
        foreach (var constraint in parameter.ConstraintTypes)
            if (RuleFor(constraint) is { } rule) return rule;
        return null;
    }

    /// <summary>Methods of the game hand out what is alive, or null; what was kept somewhere may have died since.</summary>
    internal bool IsFresh(IOperation operation) => operation switch
    {
        IInvocationOperation call => IsOurs(call.TargetMethod.ContainingAssembly),
        IObjectCreationOperation => true,
        IConditionalAccessOperation access => IsFresh(access.WhenNotNull),
        _ => false,
    };

    private bool IsObject(ITypeSymbol? type)
    {
        for (; type is not null; type = type.BaseType)
            if (SymbolEqualityComparer.Default.Equals(type, component) || SymbolEqualityComparer.Default.Equals(type, sceneObject))
                return true;
        return false;
    }

    /// <summary>The engine, and all that is built on it.</summary>
    private bool IsOurs(IAssemblySymbol assembly)
    {
        var engine = component.ContainingAssembly;
        if (SymbolEqualityComparer.Default.Equals(assembly, engine)) return true;
        foreach (var module in assembly.Modules)
            foreach (var known in module.ReferencedAssemblies)
                if (known.Equals(engine.Identity)) return true;
        return false;
    }

    private void Collect(INamespaceOrTypeSymbol place)
    {
        foreach (var member in place.GetMembers())
        {
            if (member is not INamespaceOrTypeSymbol inner) continue;
            if (inner is INamedTypeSymbol type && IsObject(type)) AddInterfaces(type);
            Collect(inner);
        }
    }

    // Those of the platform are implemented by everything and mean no component.
    private void AddInterfaces(INamedTypeSymbol type)
    {
        foreach (var one in type.AllInterfaces)
            if (IsOurs(one.ContainingAssembly)) interfaces.Add(one.OriginalDefinition);
    }
}
