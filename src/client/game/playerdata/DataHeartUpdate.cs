namespace Game;

/// <summary>What the server tells with each answer to a heartbeat.</summary>
public class DataHeartUpdate
{
    public int newMailCount;

    /// <summary>Attacks on the player's cruise fleets of which he hasn't heard yet.</summary>
    public int pvpDefenceNoticeCount;

    public void OnHeart(IKestRequest request)
    {
        var answer = request.dataRsp ?? Json.none;
        try
        {
            newMailCount = answer.Int("newMailCount");
            pvpDefenceNoticeCount = answer.Int("pvpDefenceNoticeCount");
        }
        catch (FormatException error)
        {
            GameClient.SetRspDataParseError("DataHeartUpdate.FillDataFromRsp", answer, error.Message, error.StackTrace);
        }
    }
}
