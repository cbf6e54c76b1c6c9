namespace Game;

/// <summary>The home world on a map; it tells what it is when it is pressed.</summary>
public sealed class QXWorldMapHomeHelper : Component, IPointerDown
{
    public void OnPointerDown(PointerEvent e) => MapMarker.Refuse(KestLocalization.GetScene("HomeDescOnClick"), e.position);
}
