namespace Game;

/// <summary>Whether a unit was built to fight, to be shown, or to stay hidden until an editor shows it.</summary>
public enum UnitHideFlag
{
    Normal, Hide, ShowButNoBattle,
}
