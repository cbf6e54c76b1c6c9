namespace Game;

/// <summary>Ships that help the player.</summary>
public class MEWaves_Player0 : WaveFormation
{
    protected override string notice => "EventMyWave";

    /// <summary>The x of each place is how far behind the start line its ship begins.</summary>
    protected override IEnumerable<Place> Places() => Row(0, 0, centred: false).Append(Place.Pause(0.7f)).Concat(Row(1, 0, centred: false));

    protected override int[] PickLanes() => genInAll ? [0, 1, 2] : [PickLane()];
    protected override void Create(int lane, Place place) =>
        QX2BattleMain.instance!.CreateUnit(playerId: 0, info[place.unit], lane, place.x, center: false, offsetX: 0, mustCreate: false);

    protected override void Announce()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.BattleSupport, 1);
        base.Announce();
    }
}
