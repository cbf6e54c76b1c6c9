namespace Game;

/// <summary>Plays the sounds and the music of the game.</summary>
public partial class QXAudioPlayer : Component
{
    public static QXAudioPlayer? instance { get; private set; }

    /// <summary>How many bosses are on the field.</summary>
    public int bossRefCounter;

    public static void BossClear()
    {
        if (instance != null) instance.bossRefCounter = 0;
    }
}
