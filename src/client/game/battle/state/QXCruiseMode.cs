namespace Game;

/// <summary>The kinds of cruise battles.</summary>
public enum QXCruiseMode
{
    _None, Guerrilla, Normal, Boss, PVP, _Count,
}
