namespace Game;

/// <summary>Takes turns: no, yes, no, yes. Effects that come in crowds use it to differ from their neighbours.</summary>
internal sealed class EveryOther
{
    private bool isDue = true;

    /// <summary>For static fields: it begins anew with the game.</summary>
    internal EveryOther() => Engine.OnReset(() => isDue = true);

    internal bool Next() => isDue = !isDue;
}
