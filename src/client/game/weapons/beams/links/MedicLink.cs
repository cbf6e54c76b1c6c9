namespace Game;

/// <summary>A beam from a healer to a friend: it heals in ticks and lets a slower friend keep pace.</summary>
public class MedicLink : LinkBeam
{
    private const string buffName = "MedicLink";

    private MedicInfo medicInfo = null!;

    /// <summary>What this beam gave to its target. Others can have given the same.</summary>
    private BuffMedicLink? buff;
    private bool hasTicked;

    /// <summary>The beam has a wounded target.</summary>
    public bool inMedic => inLink && hasTicked && target!.curHp < target.hp;

    protected override float interval => medicInfo.dsc;

    protected override Color ColorOf(InfoFaction faction) => faction.focusColor;

    public void Init(Unit fromUnit, MedicInfo medicInfo, float fireDistance)
    {
        m_myUnit = fromUnit;
        this.medicInfo = medicInfo;
        distance = MathF.Max(distance, fireDistance);
    }

    /// <summary>False when the unit is out of reach or already hangs on another beam.</summary>
    public bool Link(Unit unit)
    {
        EndLink();
        if (Buff.Create<BuffMedicLink>(unit, null, buffName, BuffGetMode.Special) is not BuffMedicLink link) return false;
        link.medicUnit = m_myUnit;
        Buff.InitAndAdd(link, unit, null);
        target = unit;
        buff = link;
        hasTicked = false;
        return Connect();
    }

    public override void EndLink()
    {
        if (!m_InLink) return;
        // After a dispel the same object may already serve another healer.
        if (target != null && target.isAlive && buff!.medicUnit == m_myUnit) target.CancelBuff(buff);
        target = null;
        buff = null;
        Disconnect();
    }

    protected override void Tick(Unit unit)
    {
        hasTicked = true;
        if (unit.curHp < unit.hp) medicInfo.MedicOn(unit, sceneObject.position, m_myUnit, showTextPop: true, null);
    }
}
