namespace Game;

public partial class MainFrame
{
    /// <summary>Turns a hull's commands into movement; one for each movement class.</summary>
    public abstract class MoveCtrl
    {
        public bool blockEnable = true;

        public virtual void OnInit(MainFrame hull) { }
        public virtual void OnFree(MainFrame hull) { }
        public virtual void OnStartTeleport(MainFrame hull) { }
        public virtual void OnEndTeleport(MainFrame hull, Vector3 pos, Vector3 face) { }
        public virtual void OnReset(MainFrame hull, Vector3 pos, float faceAngle) { }
        public virtual void OnBlockEnable(MainFrame hull, bool yes) { }
        public virtual void OnTurnEnable(MainFrame hull, bool yes) { }

        /// <summary>Each frame in which the unit may move.</summary>
        public virtual void OnUpdate(MainFrame hull) { }

        /// <summary>Each frame in which its movement is forbidden.</summary>
        public virtual void OnUpdateStop(MainFrame hull) { }
    }
}
