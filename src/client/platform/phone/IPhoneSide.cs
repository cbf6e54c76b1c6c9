namespace Game;

/// <summary>The part of the application that belongs to the device, reached by the names of its classes and methods.</summary>
public interface IPhoneSide
{
    bool isMobile { get; }

    /// <summary>Calls a method and gives its answer, if it has one; a method that is absent or fails throws.</summary>
    object? Call(string className, string method, object?[] arguments);
}
