namespace Game;

/// <summary>Wants to know how much the display may show.</summary>
public interface IDisplayEffectLevelChangeObserver
{
    void OnLevelChange(DisplayEffectLevel level);
}
