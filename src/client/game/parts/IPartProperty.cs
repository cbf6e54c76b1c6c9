namespace Game;

/// <summary>What skills see of the part that grants them, be it a real one or one that only stands for it.</summary>
public interface IPartProperty
{
    int star { get; }
    int level { get; }
    int quality { get; }

    /// <summary>The real part, if there is one.</summary>
    Part? part { get; }

    CharacteristicsList charList { get; }
}
