namespace Game;

/// <summary>Aims and fires the turret of a lane base.</summary>
public class QXUnitAI_Turret : Component
{
    public Unit unit = null!;
    public int channel;
    public int player;
    public float moveEndPosY;
    public Unit? m_AttackTarget;

    public void Init(int player, int channel) => throw new NotImplementedException();
}
