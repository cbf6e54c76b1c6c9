namespace Game;

/// <summary>The flag on a planet that has a settlement.</summary>
public sealed class QXSettlementFlag : MapMarker
{
    protected override float slack => 3;

    protected override void OnTap(Vector2 screenPoint) => Say(KestLocalization.GetScene("Settlement"), screenPoint, QXAudio.UIButtonClick);
}
