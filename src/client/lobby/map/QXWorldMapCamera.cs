namespace Game;

/// <summary>Stand-in: the camera of a map.</summary>
public class QXWorldMapCamera : Component
{
    static QXWorldMapCamera() => Engine.OnReset(() => current = null);

    public static QXWorldMapCamera? current { get; set; }
}
