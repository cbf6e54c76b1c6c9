namespace Game;

/// <summary>Two rows; a ship that can't be made leaves its place empty.</summary>
public class MEWaves_Phalanx_2() : PhalanxFormation(2)
{
    protected override void Create(int lane, Place place)
    {
        try
        {
            base.Create(lane, place);
        }
        catch (Exception error)
        {
            KestLog.Error($"MEWaves_Phalanx_2:_CreateUnit: {error}: mode={QXBattle.gameMode},id={QXBattle.missionId}");
        }
    }
}
