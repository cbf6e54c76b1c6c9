namespace Game;

/// <summary>A sprite that shoots out to a great length and, once ended, leaves from behind. It hits nothing.</summary>
public sealed class Laser : Component
{
    /// <summary>The scale of its length at which it stops growing.</summary>
    [Authored] public float m_EndlessLen = 1000;

    /// <summary>The scale that it gains or loses in a second.</summary>
    [Authored] public float m_GrowthScale = 100;

    public AttackInfo? m_Info;
    public int m_PlayerId;

    private float m_GrowthSpeed;

    /// <summary>Whether it still grows, leaves from behind, or has its full length.</summary>
    public enum LaserState { Start, End, Normal }

    public LaserState m_State { get; private set; }

    public void Init(Vector3 position, Vector3 direction, float firstFrameTime, int playerId, SceneObject? source, AttackInfo attackInfo)
    {
        (sceneObject.localPosition, sceneObject.localAngles) = (Vector3.zero, Vector3.zero);
        m_PlayerId = playerId;
        m_Info = attackInfo;
    }

    public void End() => m_State = LaserState.End;
    public float GetSpeed() => 99999;

    protected override void OnStart()
    {
        m_State = LaserState.Start;
        m_GrowthSpeed = sceneObject.Get<SpriteRenderer>()!.sprite!.size.y * m_GrowthScale;
    }

    protected override void OnStep()
    {
        if (m_State == LaserState.Start && Stretch(m_GrowthScale) > m_EndlessLen) m_State = LaserState.Normal;
        if (m_State != LaserState.End) return;
        sceneObject.localPosition += Vector3.up * (m_GrowthSpeed * Time.step);
        if (Stretch(-m_GrowthScale) < 1) Destroy(sceneObject);
    }

    /// <summary>Changes its length by one frame's share of a rate, and tells the new one.</summary>
    private float Stretch(float rate)
    {
        var length = sceneObject.localScale.y + rate * Time.step;
        sceneObject.localScale = new Vector3(1, length, 1);
        return length;
    }
}
