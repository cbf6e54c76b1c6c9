namespace Game;

/// <summary>Waves of enemy groups, each a row of places that are filled one after another.</summary>
public abstract class WaveFormation : MEWaves
{
    protected const float laneWidth = QXConst.battleQXmoveChannelHalfWidth * 2;

    /// <summary>One unit of a group: which of the listed ones, where, and the pause after it.</summary>
    protected readonly record struct Place(int unit, float x, float y, float wait)
    {
        public const int nobody = -1;

        public static Place Pause(float wait) => new(nobody, 0, 0, wait);
    }

    /// <summary>The places of a group in their order.</summary>
    protected abstract IEnumerable<Place> Places();

    /// <summary>What the player is told of the next wave.</summary>
    protected virtual string notice => "EventEnemyWave";

    protected override IEnumerator<Wait> GenWave()
    {
        yield return Wait.Seconds(delay);
        while (!QXBattle.isGameStop)
        {
            foreach (var lane in PickLanes()) _BuildGroup(lane);
            curWave++;
            if (maxWave > 0 && curWave >= maxWave) yield break;
            Announce();
            yield return Wait.Seconds(interval);
        }
    }

    protected virtual void Announce()
    {
        if (showMsg) KestMsgScrollManager.ShowSceneMsgWithKey(notice);
    }

    protected override void _BuildGroup(int lane) => Start(CreateUnits(lane));

    private IEnumerator<Wait> CreateUnits(int lane)
    {
        foreach (var place in Places())
        {
            if (place.unit != Place.nobody) Create(lane, place);
            if (place.wait > 0) yield return Wait.Seconds(place.wait);
        }
    }

    protected virtual void Create(int lane, Place place) =>
        QX2BattleMain.instance!.CreateUnitME(playerId: 1, info[place.unit], lane, place.x, place.y, mustCreate: false);

    /// <summary>A row across the lane, from its middle outwards.</summary>
    /// <param name="centred">Even rows leave the middle free.</param>
    protected IEnumerable<Place> Row(int unit, float wait, bool centred)
    {
        var units = count[unit];
        var isEven = centred && units % 2 == 0;
        var step = laneWidth / (isEven ? units + 1 : units);
        for (var k = 0; k < units; k++)
        {
            var away = isEven ? (k / 2 + 0.5f) * step : (k + 1) / 2 * step;
            yield return new Place(unit, offsetX + (k % 2 == 1 ? away : -away), 0, wait);
        }
    }
}
