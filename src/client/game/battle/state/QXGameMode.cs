/*
 * Names each battle mode by a string constant whose text is its own identifier, taken with nameof.
 * Renaming a constant therefore changes its value too, which matters wherever the text is stored
 * or compared outside the compiler's sight.
 */
namespace Game;

/// <summary>The names of the battle modes.</summary>
public static class QXGameMode
{
    public const string _Error = nameof(_Error);
    public const string Mission = nameof(Mission);
    public const string Pirate = nameof(Pirate);
    public const string Endless = nameof(Endless);
    public const string Cruise = nameof(Cruise);
    public const string Movie = nameof(Movie);
    public const string Tutorial = nameof(Tutorial);
    public const string P5v5 = nameof(P5v5);
    public const string PersonalBoss = nameof(PersonalBoss);
    public const string SandTableScramble = nameof(SandTableScramble);
    public const string WorldBoss = nameof(WorldBoss);
    public const string Mine = nameof(Mine);
    public const string SideMission = nameof(SideMission);
}
