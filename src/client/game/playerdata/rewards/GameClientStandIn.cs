namespace Game;

/// <summary>Stand-in: until the game client has it.</summary>
internal static class GameClientStandIn
{
    extension(GameClient)
    {
        public static void SetClientVersionNoSupport(string name) => KestLog.Error(name);
    }
}
