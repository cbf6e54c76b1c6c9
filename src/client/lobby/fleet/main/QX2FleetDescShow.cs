/*
 * Keeps the entry given to SetSource, times a press from OnPointerDown to OnPointerUp, and opens
 * the codex page for that kind of entry only when the press was short and nearly still.
 */
namespace Game;

/// <summary>A place where a short tap opens the codex on the entry that is shown.</summary>
public class QX2FleetDescShow : Component, IPointerDown, IPointerUp
{
    private const float longestTap = 0.5f;
    private const float farthestTap = 12;

    private string unitName = "";
    private GenericType genericType;
    private float pressTime;

    public void SetSource(QX2GenericSource source) => (genericType, unitName) = (source.type, source.genericName);

    public void MC_Show(QX2GenericSource source) => SetSource(source);

    public void OnPointerDown(PointerEvent e) => pressTime = Time.now;

    public void OnPointerUp(PointerEvent e)
    {
        // Both limits are inclusive: a press of exactly 0.5 that ends 12 away still counts as a
        // tap.
        if (Time.now - pressTime > longestTap || Vector2.Distance(e.position, e.pressPosition) > farthestTap) return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClickHouse);
        BookMainPanel.Open(KestLocalization.Core, genericType == GenericType.CustomUnit ? "MainFrameDesc" : "UnitDesc", unitName);
    }
}
