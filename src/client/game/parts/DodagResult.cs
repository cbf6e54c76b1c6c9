namespace Game;

/// <summary>What a dodge test came to.</summary>
public enum DodagResult
{
    Succ, Already, NoResultNow,
}
