namespace Game;

/// <summary>A component that takes over the colour of its unit's side.</summary>
public interface ISetColor
{
    void SetColor(Color color);
}
