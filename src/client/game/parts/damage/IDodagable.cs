namespace Game;

/// <summary>Whether something has got out of the way of an attack.</summary>
public enum DodagResult
{
    Succ, Already, NoResultNow,
}

/// <summary>Something that can get out of the way of an attack on a circle.</summary>
public interface IDodagable
{
    DodagResult CheckDodagSucc(Vector3 center, float r);
}
