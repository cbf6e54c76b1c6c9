/*
 * Reads the shared state of the start-up at each step and copies it to the bar and the texts, so
 * nothing has to notify it of a change.
 */
using static Game.QXFirstLoadingState;

namespace Game;

/// <summary>Shows how far the start-up has come and what it is doing.</summary>
public sealed class QXFirstLoadingProgress : Component
{
    [Authored] public Image imageProgressBar = null!;
    [Authored] public Text textProgress = null!;
    [Authored] public SceneObject goProgressBar = null!;
    [Authored] public Text textState = null!;

    /// <summary>
    /// Takes a part of one: 0.426 becomes 42.6 and is rounded to 43.
    /// </summary>
    internal static string Percent(float part) => Numbers.Percent(Numbers.Round(part * 100));

    protected override void OnStep()
    {
        var shown = state switch
        {
            State_BasicInit or State_URUpdate or State_UserLogin => progress,
            State_OK => 1,
            _ => noProgress,
        };
        var hasBar = shown >= 0;
        imageProgressBar.fillAmount = hasBar ? shown : 0;
        textProgress.text = hasBar ? Percent(shown) : "";
        // After a failed start the bar's object stays visible even without progress, then empty
        // and with no percentage.
        goProgressBar.SetActive(hasBar || isGameStartError);
        textState.text = stateDesc;
    }
}
