namespace Game;

/// <summary>The classes by which attacks deal more or less damage to a target.</summary>
public enum DefenceType
{
    Mini, Light, Middle, Heavy, Super, Building, Shield, Armor,
}
