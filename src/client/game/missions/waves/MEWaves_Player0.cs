namespace Game;

/// <summary>Ships that help the player.</summary>
public class MEWaves_Player0 : WaveFormation
{
    protected override string notice => "EventMyWave";

    /// <summary>What the row tells sideways is how far behind the start line these ships begin.</summary>
    protected override IEnumerable<Place> Places() => Row(0, 0, centred: false).Append(Place.Pause(0.7f)).Concat(Row(1, 0, centred: false));

    protected override int[] PickLanes() => genInAll ? [0, 1, 2] : [PickLane()];
    protected override void Create(int lane, Place place) =>
        QX2BattleMain.instance!.CreateUnit(0, info[place.unit], lane, place.x, false, 0, false);

    protected override void Announce()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.BattleSupport, 1);
        base.Announce();
    }
}
