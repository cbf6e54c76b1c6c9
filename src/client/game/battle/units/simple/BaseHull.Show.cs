/*
 * Animates the three lane bases at the start of a battle and scatters explosions over the hull at
 * its end. Rise places the bases behind their line and then drives the tweens by timed waits;
 * Explode starts one routine per explosion. Both need what Init sets: the unitBase array, the
 * player and the faction.
 */
namespace Game;

/// <content>How the base comes onto the field, and how it ends.</content>
public partial class BaseHull
{
    private const float riseFrom = 500;
    private const float overshoot = 30;
    private const int explosionCount = 5;

    /// <summary>The middle base rises first; each goes a little too far and settles.</summary>
    private IEnumerator<Wait> Rise()
    {
        for (var lane = 0; lane < unitBase.Length; lane++) Place(lane);
        Rise(1);
        yield return Wait.Seconds(0.5f);
        Rise(0);
        Rise(2);
        // Together with the wait before it this makes 2 seconds, the length of the middle base's
        // rise, so that it settles just when that tween ends. The side bases follow half a second
        // later.
        yield return Wait.Seconds(1.5f);
        Settle(1);
        yield return Wait.Seconds(0.5f);
        Settle(0);
        Settle(2);
    }

    private float baseLine => -forward * QXConst.battleQXBasePosY;

    private void Place(int lane)
    {
        var place = unitBase[lane].sceneObject;
        // With forward 1 and a base line of -1000 a base starts at -1500, rises to -970 and
        // settles at -1000; with forward -1 the signs are mirrored.
        place.position = new Vector3(QXConst.battleQXmoveChannelPosX[lane], baseLine - forward * riseFrom);
        place.angles = new Vector3(0, 0, heading);
    }

    private void Rise(int lane) => Tweens.MoveY(unitBase[lane].sceneObject, baseLine + forward * overshoot, 2).Ease(Ease.OutQuad);

    private void Settle(int lane) => Tweens.MoveY(unitBase[lane].sceneObject, baseLine, 0.2f).Ease(Ease.InQuad);

    private void Explode()
    {
        for (var i = 0; i < explosionCount; i++) StartRoutine(Explode(i));
    }

    /// <summary>One of several explosions, each in its own strip of the base.</summary>
    private IEnumerator<Wait> Explode(int i)
    {
        yield return Wait.Seconds(EngineRandom.Range(0f, 0.5f));
        // Asked after the wait, since the collider may have gone in the meantime.
        if (explodeRange == null) yield break;
        explodeRange.enabled = true;
        var (center, half) = (explodeRange.bounds.center, explodeRange.bounds.extents);
        var left = center.x - half.x;
        // With a half width of 50 each strip is 20 wide, and explosion 2 falls between 40 and 60
        // from the left edge.
        var strip = half.x * 2 / explosionCount;
        var x = EngineRandom.Range(left + strip * i, left + strip * (i + 1));
        var y = EngineRandom.Range(center.y - half.y, center.y + half.y);
        // 5 / 2 is 2 in whole numbers, so the middle strip gets the largest explosion.
        var size = i == explosionCount / 2 ? "VeryLarge" : "Large";
        EffectManager.CreateEffect("Explode", size, Common.factions[faction].style, new Vector3(x, y), null, null);
    }
}
