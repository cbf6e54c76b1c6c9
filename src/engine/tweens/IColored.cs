namespace Orrery;

/// <summary>Something drawn whose colour can be changed and faded.</summary>
public interface IColored
{
    Color color { get; set; }
}
