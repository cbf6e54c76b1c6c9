namespace Game;

/// <summary>Scripts raise it when the player has chosen another difficulty for a chapter.</summary>
public static class QXDifficultChangeEvent
{
    static QXDifficultChangeEvent() => Engine.OnReset(Init);

    public static event Action? onDifficultChange;

    public static void Init() => onDifficultChange = null;
    public static void DifficultChange() => onDifficultChange?.Invoke();
}
