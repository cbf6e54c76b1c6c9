using System.Diagnostics.CodeAnalysis;

namespace Orrery;

/// <summary>Tests that see whether an engine object was destroyed, where the language's own don't.</summary>
public static class Life
{
    /// <summary>For references held as interface or object.</summary>
    public static bool Alive([NotNullWhen(true)] object? x) => x is EngineObject o ? !o.isDestroyed : x is not null;

    /// <summary>The object itself while it is alive, else null; what follows may be "?.", "??" or a pattern.</summary>
    public static T? Living<T>(this T? x) where T : class => Alive(x) ? x : null;
}
