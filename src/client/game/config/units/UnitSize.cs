namespace Game;

/// <summary>How large a unit is; picks explosions, bars and aim tolerance.</summary>
public enum UnitSize
{
    Mini, Small, Middle, Large, VeryLarge, Huge,
}
