/*
 * Runs a pickup from lying on the field to being collected. OnCreate finds the icon, which the
 * itemData setter needs in order to choose a sprite, so itemData can only be set after creation.
 * Once pick has stored a unit, OnStep moves the item towards it until it is close enough to be
 * destroyed. The rocking goes on before and during the flight, and a pause stops both.
 */
namespace Game;

/// <summary>A pickup: its icon rocks until a unit picks it, then it flies into that unit.</summary>
public sealed class Item : Component
{
    private const float PICK_RADIUS_SCALE = 1.1f;
    private const float MOVE_SPEED_A = 800;
    private const float RORATE_SPEED_A = 30;

    [Authored] public Sprite? billSprite;
    [Authored] public Sprite? moneySprite;
    [Authored] public Sprite? partSprite;

    private ItemData m_ItemData;
    private Unit? m_Collector;
    private SceneObject m_Icon = null!;
    private float m_MoveSpeed = 400;
    private float m_Speed = 30;

    public bool isPicked => m_Collector != null;

    public ItemData itemData
    {
        get => m_ItemData;
        set
        {
            m_ItemData = value;
            var icon = m_Icon.Get<SpriteRenderer>()!;
            // A type without a case keeps the sprite that the icon already has.
            icon.sprite = value.type switch
            {
                ItemType.Part => partSprite,
                ItemType.Money => moneySprite,
                ItemType.Bill => billSprite,
                _ => icon.sprite,
            };
        }
    }

    protected override void OnCreate() => m_Icon = sceneObject.Find("Icon")!;

    /// <summary>
    /// A second call redirects the flight to the new unit, with the speed gained so far.
    /// </summary>
    public void pick(Unit who) => m_Collector = who;

    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        if (m_Collector != null) FlyTo(m_Collector);
        Rock();
    }

    private void FlyTo(Unit collector)
    {
        var way = collector.sceneObject.position - sceneObject.position;
        // With a boundRadius of 50 the item is collected at a distance below 55.
        if (way.length < collector.boundRadius * PICK_RADIUS_SCALE) Destroy(sceneObject);
        else sceneObject.position += way.normalized * (m_MoveSpeed * Time.step);
        // From 400 the speed reaches 800 after half a second and keeps growing, which helps it
        // catch a unit that is moving away.
        m_MoveSpeed += MOVE_SPEED_A * Time.step;
    }

    /// <summary>Swings like a pendulum about its upright place, and is largest at the turning points.</summary>
    private void Rock()
    {
        var angle = KestMath.WrapAngle(m_Icon.localAngle + m_Speed * Time.step);
        m_Icon.localAngle = angle;
        // The pull is constant and against the lean, so the angle must be signed about zero.
        // Starting upright at 30 degrees a second, the icon turns back after about one second near
        // 15 degrees, where its size is about 1.17.
        m_Speed -= MathF.Sign(angle) * RORATE_SPEED_A * Time.step;
        var size = 1 + MathF.Abs(angle) / 90;
        m_Icon.localScale = new Vector3(size, size, 1);
    }
}

/// <summary>What a pickup brings.</summary>
public record struct ItemData(ItemType type, int value, string partType, int quality, bool special, string specialName,
    float qualityProbAdd);
