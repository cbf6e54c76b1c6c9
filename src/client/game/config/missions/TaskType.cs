namespace Game;

/// <summary>The kinds of tasks.</summary>
public enum TaskType
{
    Daily, Star, Achievement, Welfare,
}
