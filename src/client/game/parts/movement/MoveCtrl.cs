namespace Game;

/// <content>The drive that carries out its commands.</content>
public partial class MainFrame
{
    /// <summary>
    /// Turns a hull's commands into movement, one for each movement class. By itself it turns to its destination and drives there.
    /// </summary>
    public abstract class MoveCtrl
    {
        /// <summary>Squared; what is nearer counts as reached.</summary>
        private const float reached = 0.001f;

        /// <summary>Keeps clear of other units, if it can.</summary>
        public bool blockEnable = true;

        public virtual void OnInit(MainFrame hull) { }

        /// <summary>Each frame while the unit dies.</summary>
        public virtual void OnFree(MainFrame hull) => hull.flameCtrl.Shutdown(FlameCtrl.MAIN);

        public virtual void OnStartTeleport(MainFrame hull) => hull._inTeleport = true;

        public virtual void OnEndTeleport(MainFrame hull, Vector3 pos, Vector3 face) => hull.Place(pos, KestDir2D.DirToAngle(face));
        public virtual void OnReset(MainFrame hull, Vector3 pos, float faceAngle) => hull.Place(pos, faceAngle);
        public virtual void OnBlockEnable(MainFrame hull, bool yes) => blockEnable = yes;
        public virtual void OnTurnEnable(MainFrame hull, bool yes) { }

        /// <summary>Each frame in which the unit may move.</summary>
        public virtual void OnUpdate(MainFrame hull)
        {
            hull.Rest();
            if (HasWay(hull, out var way) && Turn(hull, way))
            {
                Drive(hull, way);
                return;
            }
            if (hull.moveToDestPos.z <= 0) Aim(hull);
            IdleFlame(hull);
        }

        /// <summary>Each frame in which its movement is forbidden.</summary>
        public virtual void OnUpdateStop(MainFrame hull)
        {
            hull.Rest();
            hull.flameCtrl.Stop(FlameCtrl.MAIN);
            hull.flameCtrl.Stop(FlameCtrl.LEFT);
            hull.flameCtrl.Stop(FlameCtrl.RIGHT);
            HandOverTarget(hull);
        }

        /// <summary>Turns towards where it goes; true once it may drive.</summary>
        protected virtual bool Turn(MainFrame hull, Vector3 way) => hull.RotateToDir(way);

        /// <summary>Turns to its target, or where it was told to face.</summary>
        protected virtual void Aim(MainFrame hull)
        {
            if (HandOverTarget(hull)) hull.RotateToTarget();
            else Face(hull);
        }

        protected static void Face(MainFrame hull)
        {
            if (hull.m_FaceToDir.z > 0) hull.RotateToDir(hull.m_FaceToDir);
        }

        /// <summary>False without a target.</summary>
        protected static bool HandOverTarget(MainFrame hull)
        {
            if (hull._aimTarget == null) return false;
            if (Alive(hull.unitTargetFinder)) hull.unitTargetFinder.Set(hull._aimTarget);
            return true;
        }

        /// <summary>For assembled units, whose weapons turn to the target themselves.</summary>
        protected static void FaceOrHandOverTarget(MainFrame hull)
        {
            if (hull.m_FaceToDir.z > 0) hull.RotateToDir(hull.m_FaceToDir);
            else HandOverTarget(hull);
        }

        protected static void IdleFlame(MainFrame hull)
        {
            if (hull.moveToDestPos.z < 0) hull.flameCtrl.Shutdown(FlameCtrl.MAIN);
            else hull.flameCtrl.Stop(FlameCtrl.MAIN);
        }

        /// <summary>The way that is left to the destination, if there is one and it isn't reached.</summary>
        protected static bool HasWay(MainFrame hull, out Vector3 way)
        {
            way = hull.moveToDestPos - hull.m_myUnit!.sceneObject.position;
            way.z = 0;
            return hull.moveToDestPos.z > 0 && way.lengthSquared > reached;
        }

        /// <summary>Moves on by this frame's step, never beyond the destination.</summary>
        protected static void Drive(MainFrame hull, Vector3 way, float part = 1)
        {
            var speed = hull.engine.moveSpeedBuffed;
            var step = speed * part * Time.step;
            var length = way.length;
            hull.m_myUnit!.sceneObject.position += length <= step ? way : way / length * step;
            hull.flameCtrl.Start(FlameCtrl.MAIN);
            hull.speed = speed;
            hull.velocity = way.normalized * speed;
            hull.inMoving = true;
        }
    }
}
