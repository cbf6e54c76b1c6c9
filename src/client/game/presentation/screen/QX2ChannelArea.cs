namespace Game;

/// <summary>A lane as a place to drop units and skills on; it is seen while the player drags.</summary>
public sealed class QX2ChannelArea : Component
{
    /// <summary>The layer on which nothing else stands.</summary>
    public const int layer = 28;

    private static readonly Hit[] hits = new Hit[1];

    [Authored] public Color highlight = Color.white;

    public Color normal;

    /// <summary>The lane, from 0 on.</summary>
    public int channelIdx;

    private SpriteRenderer sprite = null!;

    protected override void OnCreate()
    {
        sprite = sceneObject.GetInChildren<SpriteRenderer>()!;
        normal = sprite.color;
    }

    /// <summary>The lane at a point of the field, among those that are shown.</summary>
    public static QX2ChannelArea? At(Vector2 point) =>
        Contacts.Point(point, 1 << layer, hits) > 0 ? hits[0].collider.sceneObject.Get<QX2ChannelArea>() : null;

    public void Show()
    {
        sceneObject.SetActive(true);
        Highlight(false);
    }

    public void Hide() => sceneObject.SetActive(false);

    public void Highlight(bool yes) => sprite.color = yes ? highlight : normal;
}
