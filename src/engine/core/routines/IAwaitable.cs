namespace Orrery;

/// <summary>Something that a routine can wait for; it is asked at once and then once a frame.</summary>
public interface IAwaitable
{
    bool keepWaiting { get; }
}
