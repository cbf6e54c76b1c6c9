namespace Game;

/// <content>The words that rise over a unit to tell what has happened to it.</content>
public abstract partial class Buff
{
    protected void ShowGood(string key) => ShowGood(key, Above(2));
    protected void ShowBad(string key) => ShowBad(key, Above(2));

    protected void ShowGood(string key, Vector3 place) =>
        BattleTextPopManager.DrawGoodState(KestLocalization.GetScene(key), unitOn.playerId, place, crit: false, unitOn.boundRadius);

    protected void ShowBad(string key, Vector3 place) =>
        BattleTextPopManager.DrawBadState(KestLocalization.GetScene(key), unitOn.playerId, place, crit: false, unitOn.boundRadius);

    /// <summary>The place so many of its radii above the unit.</summary>
    protected Vector3 Above(int radii) => unitOn.position + new Vector3(0, unitOn.boundRadius * radii);
}
