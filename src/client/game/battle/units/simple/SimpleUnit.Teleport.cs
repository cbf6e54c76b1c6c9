/*
 * Moves a unit to another place behind an animation of its size. Teleport halts its movement and
 * fire, shows effects at both ends and starts Jump, which changes the position after half a
 * second. inTelport blocks a second teleport until the growth has ended, 0.5 + 0.3 = 0.8 seconds
 * after the start.
 */
namespace Game;

/// <content>The jump to another place.</content>
public partial class SimpleUnit
{
    private const float scaleSeconds = 0.3f;
    private const float shrunken = 0.1f;

    /// <summary>The moment at which it is neither here nor there.</summary>
    private const float jump = 0.5f;

    /// <summary>Shrinks, jumps and grows again; meanwhile it takes no commands.</summary>
    public override void Teleport(Vector3 position, Vector3 face)
    {
        if (inTelport) return;
        MoveTo(default);
        FaceTo(default);
        Fire(FireControl.Release);
        AimTo(default);
        AimTarget(null);
        inTelport = true;
        mainFrame!.StartTeleport();
        EffectManager.CreateEffect("Teleport", "From", style, KestMath.Z(this.position, 2), null, null);
        EffectManager.CreateEffect("Teleport", "To", style, KestMath.Z(position, 2), null, null);
        StartRoutine(Jump(position, face));
        orignScale = sceneObject.localScale;
        Tweens.Scale(sceneObject, orignScale.x * shrunken, scaleSeconds).Ease(Ease.Linear).Delay(scaleSeconds);
    }

    private IEnumerator<Wait> Jump(Vector3 to, Vector3 face)
    {
        yield return Wait.Seconds(jump);
        // The shrinking began after 0.3 seconds and would last until 0.6, so it is still running
        // now and would work against the growth.
        Tweens.Kill(sceneObject);
        Tweens.Scale(sceneObject, orignScale.x, scaleSeconds).Ease(Ease.Linear).OnDone(() => inTelport = false);
        position = to;
        rotateZ = KestDir2D.DirToAngle(face);
        mainFrame!.EndTeleport(to, face);
    }
}
