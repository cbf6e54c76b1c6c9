/*
 * Runs a fortress as a machine of three forms, driven by CmdUpdate_QXMove. March drives and
 * repairs until a target or the end of the way makes it deploy; Battle turns and fires, and after
 * a quiet while repairs and may fold up again. Both switch through Change, which sets the form to
 * Changing and leaves it to the routine Finish to enter the new one, so neither runs in between.
 * Limbs moves and hides the wings and cannons that show the form.
 */
namespace Game;

/// <summary>Drives with its wings out; near the enemy it stops, brings out its cannons, spins and fires to both sides.</summary>
public class QXUnitAI_Fortress : QXUnitAI
{
    /// <summary>The two forms, and the change between them.</summary>
    private enum Form { Mobile, Changing, Deployed }

    /// <summary>
    /// Shorter than the one second for which the limbs move: those going in are hidden halfway, and
    /// those coming out are still moving when the new form begins.
    /// </summary>
    private const float changeSeconds = 0.5f;
    private const float recoverInterval = 0.5f;
    private const float noAttackDuration = 3;
    private const float passingDistance = 200;

    /// <summary>Off the lanes it folds up after so many seconds without a target.</summary>
    private const float longestIdle = 5;

    /// <summary>Seconds in which a deployed fortress that rests would be as good as new.</summary>
    private const float _recoverDuration = 10;

    /// <summary>A target lies abeam when it is so near to the line across the ship.</summary>
    private const float abeam = 0.965f;

    private Form _fortressState;
    private Limbs wings = null!;
    private Limbs cannons = null!;
    private float _noAttackTimer;
    private float _hpRecoverTimer;
    private float _offset;
    private float freeAttackStateChangeTimer;

    /// <summary>
    /// Recover is called with this rate but pays out every half second. With 1000 hit points the
    /// rate is 100: marching gives 100 each time, so 5 seconds for a full repair; resting gives 50,
    /// so 10 seconds.
    /// </summary>
    private float _hpRps => unit.hp / _recoverDuration;

    protected override void OnCreate()
    {
        // Limbs takes the present positions as the unfolded places, so it must be built before
        // anything moves the children.
        wings = new Limbs(sceneObject, "Wing");
        cannons = new Limbs(sceneObject, "Cannon");
        base.OnCreate();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // A change may be cut off midway; this stops the motion, so that the next life doesn't
        // start with limbs stuck in the middle.
        wings.PutBack();
        cannons.PutBack();
    }

    protected override void OnInit()
    {
        _fortressState = Form.Mobile;
        freeAttackStateChangeTimer = 0;
        wings.Show(true);
        cannons.Show(false);
    }

    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn) => CmdUpdate_QXMove(cmd, firstIn);

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        if (firstIn) BeginAdvance();
        // This comes before the choice of form: if it starts a change, the form is Changing and
        // the rest of this step does nothing.
        if (!QXBattle.isBattleQX) FoldWhenIdle();
        if (_fortressState == Form.Mobile) March();
        else if (_fortressState == Form.Deployed) Battle();
        return true;
    }

    private void BeginAdvance()
    {
        unit.mainFrame!.BlockEnable(true);
        unit.sceneObject.position = KestMath.Z(unit.sceneObject.position, 0.05f);
        // Drawn anew for each command, so fortresses don't all deploy at the same line. With an
        // attackDistance of 1000 it lies between 600 and 800.
        _offset = attackDistance - KestRandom.Range(200, 400);
    }

    private void FoldWhenIdle()
    {
        // Time counts only while deployed, and Battle sets it back to 0 whenever it has a target.
        freeAttackStateChangeTimer = _fortressState == Form.Deployed ? freeAttackStateChangeTimer + Time.step : 0;
        if (freeAttackStateChangeTimer > longestIdle) Change(Form.Mobile);
    }

    private void March()
    {
        if (DetectTarget(null, attackDistance) != null || IsFrontOf(moveEndPosY, -_offset))
        {
            Change(Form.Deployed);
            // Going on would call Advance right after Change has halted the unit.
            return;
        }
        Advance();
        unit.Fire(FireControl.Release);
        Recover(_hpRps);
    }

    private void Recover(float hitPoints)
    {
        _hpRecoverTimer -= Time.step;
        if (_hpRecoverTimer > 0 || unit.curHp >= unit.hp) return;
        unit.curHp = Math.Min(unit.curHp + Numbers.Truncate(hitPoints), unit.hp);
        _hpRecoverTimer += recoverInterval;
    }

    private void Battle()
    {
        unit.MoveTo(new Vector3(0, 0, -1));
        if (SearchLane() is { } target)
        {
            freeAttackStateChangeTimer = 0;
            // Each step with a target restarts the three seconds that must pass before the
            // fortress repairs itself or folds up for a friend.
            _noAttackTimer = noAttackDuration;
            _hpRecoverTimer = 0;
            FireAbeam(target);
            return;
        }
        unit.Fire(FireControl.Release);
        Spin(hurry: 1);
        _noAttackTimer = MathF.Max(_noAttackTimer - Time.step, 0);
        if (_noAttackTimer > 0) return;
        Recover(_hpRps * 0.5f);
        JoinFriends();
    }

    private void FireAbeam(Unit target)
    {
        var side = Vector2.Dot((target.position - unit.position).normalized, unit.sceneObject.right);
        // The dot product is near 1 or -1 when the target lies straight to the right or left, and
        // near 0 ahead or behind. The limit allows about 15 degrees: 10 degrees off gives 0.985
        // and it fires, 30 degrees gives 0.866 and it only turns.
        var isAbeam = MathF.Abs(side) > abeam;
        if (isAbeam && _weapon.Living() is NormalShooterTwoFace shooter) shooter.leftOrRightFace = side < 0;
        unit.FireIf(isAbeam);
        // It turns five times as fast until the target is abeam, then slowly, to keep it there
        // longer.
        Spin(hurry: isAbeam ? 1 : 5);
    }

    private void Spin(float hurry) => unit.sceneObject.angle += Time.step * unit.engine.rotateSpeed * hurry;

    /// <summary>Fortresses go on together: one that rests folds up for each that catches up with it.</summary>
    private void JoinFriends()
    {
        for (var node = friends?.First; node is not null; node = node.Next)
            if (node.Value.Living() is QXUnitAI_Fortress friend && friend != this && friend.IsPassing(unit.position.y)) Change(Form.Mobile);
    }

    private bool IsPassing(float y)
    {
        // Asked of the friend, not of the one that rests: a friend that is deployed or changing
        // doesn't count.
        if (_fortressState != Form.Mobile || !unit.isAlive || !name.EndsWith("_Fortress", StringComparison.Ordinal)) return false;
        // For a resting fortress at y 100, a friend at 250 is near enough, but one at 300 isn't,
        // as exactly 200 fails.
        return MathF.Abs(unit.position.y) <= QXConst.battleQXBasePosY && MathF.Abs(unit.position.y - y) < passingDistance;
    }

    /// <summary>Stands still while it changes, and is repaired a little by it.</summary>
    private void Change(Form to)
    {
        // Set at once, so that the following steps leave the unit alone until Finish sets the new
        // form.
        _fortressState = Form.Changing;
        Halt();
        unit.Fire(FireControl.Release);
        var (comes, goes) = to == Form.Deployed ? (cannons, wings) : (wings, cannons);
        comes.Unfold();
        goes.Fold();
        StartRoutine(Finish(to, goes));
    }

    private IEnumerator<Wait> Finish(Form to, Limbs goes)
    {
        yield return Wait.Seconds(changeSeconds);
        // Hidden first, so that the jump back to the outer places isn't seen.
        goes.Show(false);
        goes.PutBack();
        unit.curHp += unit.hp / 10;
        _fortressState = to;
        unit.mainFrame!.BlockEnable(to == Form.Mobile);
        _noAttackTimer = noAttackDuration;
        // A marching fortress waits half a second for its first repair; a deployed one needs no
        // wait here, since _noAttackTimer already holds it back.
        _hpRecoverTimer = to == Form.Mobile ? recoverInterval : 0;
    }

    /// <summary>The wings or the cannons: children that come out of the middle and go back into it.</summary>
    private sealed class Limbs
    {
        private const float seconds = 1;

        private static readonly Vector3 middle = new(0, 0, 0.01f);

        private readonly List<(SceneObject limb, Vector3 place)> all = [];

        internal Limbs(SceneObject on, string name)
        {
            // The prefix is case-sensitive. If no child matches, the list stays empty and the
            // other methods do nothing.
            foreach (var child in on.children)
                if (child.name.StartsWith(name, StringComparison.Ordinal)) all.Add((child, child.localPosition));
        }

        internal void Show(bool show)
        {
            foreach (var (limb, _) in all) limb.SetActive(show);
        }

        internal void Unfold()
        {
            Show(true);
            foreach (var (limb, place) in all)
            {
                // Each limb starts from the middle, wherever an earlier motion left it.
                limb.localPosition = middle;
                Tweens.MoveLocal(limb, place, seconds);
            }
        }

        internal void Fold()
        {
            // The limbs stay visible here; Finish hides them.
            foreach (var (limb, _) in all) Tweens.MoveLocal(limb, middle, seconds);
        }

        internal void PutBack()
        {
            foreach (var (limb, place) in all)
            {
                // A motion still running would pull the limb away from its place again.
                Tweens.Kill(limb);
                limb.localPosition = place;
            }
        }
    }
}
