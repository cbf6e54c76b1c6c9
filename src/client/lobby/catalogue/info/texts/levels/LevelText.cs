namespace Game;

/// <summary>A text with the level of an entry of the catalogue.</summary>
public abstract class LevelText : SourceText
{
    /// <summary>What pilots and traits add is told apart.</summary>
    [Authored] public bool showAddInfo;

    /// <summary>What the player doesn't own says so, in place of its first level.</summary>
    [Authored] public bool showLock;

    protected override string? TextOf(QX2GenericSource source)
    {
        if (source.isInFleet) return Labeled(KestLocalization.Get("Level"), LevelOf(source));
        return showLock ? $"<color=#ff0000ff>{KestLocalization.GetUI("Locked")}</color>" : "1";
    }

    protected virtual string LevelOf(QX2GenericSource source) => showAddInfo ? source.levelWithAddInfo : $"{source.level}";
}
