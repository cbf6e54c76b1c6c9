/*
 * Grows the child "ScaleObj" from minScale to maxScale over scaleTime after each OnInit, while
 * MissileCruise does the flying.
 */
namespace Game;

/// <summary>A cruise missile that swells while it flies.</summary>
public sealed class MissileScale : MissileCruise
{
    [Param("minScale")] private float minScale = 0.5f;
    [Param("maxScale")] private float maxScale = 1.5f;
    [Param("scaleTime")] private float scaleTime = 2;

    private SceneObject scaleObj = null!;

    public override void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        // OnInit and OnFree use it unchecked, so the model needs a child of this name.
        scaleObj = sceneObject.Find("ScaleObj")!;
        base.OnNew(model, infoBullet, faction);
    }

    public override void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo)
    {
        // A reused missile still has the size of its last flight.
        scaleObj.localScale = Vector3.one * minScale;
        Tweens.Scale(scaleObj, maxScale, scaleTime);
        base.OnInit(position, direction, fromUnit, playerId, attackInfo);
    }

    /// <summary>
    /// Otherwise the tween could go on scaling a freed missile.
    /// </summary>
    public override void OnFree() => Tweens.Kill(scaleObj);
}
