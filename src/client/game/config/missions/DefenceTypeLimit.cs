namespace Game;

/// <summary>Which defence types a mission lets into the battle.</summary>
public enum DefenceTypeLimit
{
    None, Light, Middle, Heavy, Super, MiddleAndHeavy,
}
