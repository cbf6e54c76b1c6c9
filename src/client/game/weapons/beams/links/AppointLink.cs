namespace Game;

/// <summary>A link for scripts: it only holds on to its target and tells its owner of each tick.</summary>
public class AppointLink : LinkBeam
{
    [Param("dsc")] public float dsc = 0.5f;

    public Action<Unit>? onStartLink;
    public Action<Unit?>? onEndLink;

    /// <summary>Told of each tick; the answer isn't used.</summary>
    public Func<Unit, bool>? onTakeLink;

    private bool m_InTakeDoing;

    /// <summary>The beam has grown and made its first tick.</summary>
    public bool inTakeDoing => inLink && m_InTakeDoing;

    protected override float interval => dsc;

    private static bool isBattleRunning => Common.isInBattle && !QXBattle.isGameStop;

    public void Init(Unit fromUnit, float fireDistance)
    {
        m_myUnit = fromUnit;
        distance = MathF.Max(distance, fireDistance);
    }

    /// <summary>False when the unit is out of reach; the owner has then heard of both the start and the end.</summary>
    public bool Link(Unit unit)
    {
        if (!isBattleRunning) return false;
        target = unit;
        m_InTakeDoing = false;
        onStartLink?.Invoke(unit);
        return Connect();
    }

    /// <summary>Once the battle has stopped, the link stays as it is.</summary>
    public override void EndLink()
    {
        if (!isBattleRunning) return;
        Disconnect();
        onEndLink?.Invoke(target);
        target = null;
    }

    protected override void OnEnable() => EndLink();

    protected override void Tick(Unit unit)
    {
        m_InTakeDoing = true;
        onTakeLink?.Invoke(unit);
    }
}
