namespace Game;

/// <summary>A piece of the sky that passes behind a flying fleet, and comes round again.</summary>
public sealed class QXCruiseBackgroundMove : Component
{
    private const float firstSpeed = 10;

    /// <summary>Below this height it jumps up by the way to the other.</summary>
    [Authored] public float end = -8970;
    [Authored] public float start = 2950;

    static QXCruiseBackgroundMove() => Engine.OnReset(() => speed = firstSpeed);

    /// <summary>Of all pieces, in units a second.</summary>
    public static float speed { get; set; } = firstSpeed;

    protected override void OnStep()
    {
        var place = sceneObject.localPosition;
        var y = place.y - speed * Time.step;
        sceneObject.localPosition = place with { y = y < end ? y + start - end : y };
    }
}
