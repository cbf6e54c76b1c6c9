namespace Game;

/// <summary>The player's ship on the map; it jumps to the mission that he taps.</summary>
public sealed class QXMissionMotherShipMove : Component
{
    /// <summary>By then its animation has made it vanish.</summary>
    private const float jumpDelay = 1;

    [Authored] public Animator ani = null!;

    static QXMissionMotherShipMove() => Engine.OnReset(() => instance = null);

    public static QXMissionMotherShipMove? instance { get; private set; }

    protected override void OnEnable() => instance = this;
    protected override void OnDestroy() => Tweens.Kill(this);

    public static void Move(Vector3 pos)
    {
        if (instance.Living() is not { } ship) return;
        ship.ani.SetTrigger("Move");
        Tweens.Call(jumpDelay, () => ship.sceneObject.position = pos).Id(ship);
    }
}
