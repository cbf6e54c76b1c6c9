namespace Game;

/// <summary>The two ways in which the game talks to its servers, for scripts that have to tell them apart.</summary>
public enum CommunicationMode
{
    Http,
    SocketIO,
}
