namespace Game;

/// <summary>A request refused because the change doesn't fit the player's data; that puts the game client into its error state.</summary>
public class KestRequestDataCheckError : KestRequestError
{
    public KestRequestDataCheckError(string message) : base("") => GameClient.SetClientReqDataCheckError(message);
}
