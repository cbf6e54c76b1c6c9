namespace Game;

/// <summary>How the buttons of the account's screens wait for the server.</summary>
internal static class NetButtonWait
{
    /// <summary>Blocks the button and the screen until the request is answered.</summary>
    internal static IKestRequest Await(this KestNetButton button, IKestRequest request)
    {
        button.ClickRspMode_Request(request);
        FullScreenBlockController.ShowInputBlockRspWaitingScreen(request);
        return request;
    }
}
