/*
 * Draws a line with its LineRenderer and lets BattleTimer drive the rest of the shot. Attack picks
 * the target, shows the line and adds one timer for the strike at half of PlayDuration and one for
 * the end; Show adds a third if there are several textures. The pick and the AttackInfo stay in
 * fields until Strike uses them. OnStep only scrolls the texture.
 */
namespace Game;

/// <summary>A line from its fire point to the target that shows for a moment of real time and strikes in the middle of it.</summary>
public sealed class FixBeam : Component, IBulletFix, IBulletFixAttack
{
    private readonly TargetPick targetPick = new();
    /// <summary>
    /// Made once in the constructor, so that a shot doesn't create new delegates for its timers.
    /// </summary>
    private readonly Action nextFrame, strike, end;
    private LineRenderer lineRenderer = null!;
    private FixBeamProperty look = null!;
    private Unit unit = null!;
    private AttackInfo info = null!;
    private int frameNo;
    private float initialBeamOffset, animateUVTimer;

    public FixBeam()
    {
        nextFrame = NextFrame;
        strike = Strike;
        end = End;
    }

    public bool inDoing { get; private set; }

    protected override void OnCreate()
    {
        look = sceneObject.Get<FixBeamProperty>()!;
        lineRenderer = sceneObject.Get<LineRenderer>()!;
        lineRenderer.sortingLayer = SortingLayer.Flyer;
        lineRenderer.TakeOwnMaterial();
        if (look.AnimateUV) initialBeamOffset = LookRandom.Range(0f, 5f);
        // Show leaves a single texture alone, so this is where such a beam gets its picture.
        if (look.BeamFrames.Count > 0) NextFrame();
        End();
    }

    public void OnNew(Model model, InfoBullet infoBullet, Unit unit)
    {
        this.unit = unit;
        lineRenderer.startColor = lineRenderer.endColor = FactionTint.Of(model.color, 0.4f, Color.white);
    }

    public bool Attack(Unit target, AttackInfo attackInfo)
    {
        if (!unit.isAlive || !target.isAlive) return false;
        info = attackInfo;
        if (!targetPick.PickAppointed(target, sceneObject.position, sceneObject.up, info.bulletDistance)) return false;
        // Comes before Show, because the length of the line is measured to the point that this
        // leaves in targetPick.
        targetPick.RandomPoint(sceneObject.up, look.fxOffset);
        Show(Vector2.Distance(sceneObject.position, targetPick.point));
        BattleTimer.AddTimer(this, 0.5f * look.PlayDuration, 1, strike, "FixBeam-Strike");
        BattleTimer.AddTimer(this, look.PlayDuration, 1, end, "FixBeam-End");
        return true;
    }

    private void Show(float length)
    {
        inDoing = lineRenderer.enabled = true;
        // The points are local to the object, so its scale is divided out: a length of 6 at a
        // scale of 2 becomes 3.
        lineRenderer.SetPoints(Vector3.zero, new Vector3(0, length / sceneObject.worldScale.y));
        lineRenderer.textureScale = length * look.beamScale;
        var frames = look.BeamFrames.Count;
        if (frames < 2) return;
        frameNo = 0;
        NextFrame();
        // The first frame is already set, so one change fewer is needed: 4 frames in 0.8 seconds
        // change 3 times, every 0.2 seconds.
        BattleTimer.AddTimer(this, look.PlayDuration / frames, frames - 1, nextFrame, "FixBeam-Frame");
    }

    private void NextFrame()
    {
        lineRenderer.material!.texture = look.BeamFrames[frameNo];
        frameNo = (frameNo + 1) % look.BeamFrames.Count;
    }

    private void Strike() => info.AttackOn(targetPick, sceneObject.position, unit, info.hitEffect, unit.faction, null);

    private void End() => inDoing = lineRenderer.enabled = false;

    protected override void OnStep()
    {
        if (!look.AnimateUV || !inDoing) return;
        // Wraps every second, so the offset climbs by up to UVTime and then starts again from
        // initialBeamOffset.
        animateUVTimer = (animateUVTimer + Time.step) % 1;
        lineRenderer.textureOffset = animateUVTimer * look.UVTime + initialBeamOffset;
    }

    protected override void OnDisable()
    {
        // A timer left running could still strike or change the line after the object is switched
        // off.
        BattleTimer.RemoveTimer(this);
        End();
    }
}
