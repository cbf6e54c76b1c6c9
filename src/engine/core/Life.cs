using System.Diagnostics.CodeAnalysis;

namespace Orrery;

/// <summary>The test for references held as interface or object, which don't see that an engine object was destroyed.</summary>
public static class Life
{
    public static bool Alive([NotNullWhen(true)] object? x) => x is EngineObject o ? !o.isDestroyed : x is not null;
}
