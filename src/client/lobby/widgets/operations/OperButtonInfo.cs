using KestUI;

namespace Game;

/// <summary>What an operation button does; one serves all buttons that show it.</summary>
public class OperButtonInfo
{
    /// <summary>Chooses icon and title.</summary>
    public string name = "Close";

    /// <summary>The operation wants a button with a second line.</summary>
    public bool needTips;
    public Action<KestButton>? onClick;

    /// <summary>Runs when the wait after a click ends.</summary>
    public Action<KestButton, object?>? onClickAsyncResult;
    public Action<IKestRequest>? onRspSucc;
    public Action<IKestRequest>? onRspFail;

    /// <summary>Whether it can be done now; if not, it leaves the reason in the button's errorMsg.</summary>
    public Func<KestButton, bool>? onCheck;

    /// <summary>What the player is asked first; null, or a null answer, for what is done at once.</summary>
    public Func<KestButton, string?>? question;
    public QXAudio audioClick = QXAudio.UIButtonClick;
    public QXAudio audioError = QXAudio.UIError;

    /// <summary>How long a button stays grey after it has sent a request.</summary>
    protected const float requestPause = 0.2f;

    /// <summary>Several levels at once are dear when they take more than one part in so many of the player's money.</summary>
    private const int dearPart = 4;

    /// <summary>For checks: gives the button a message of the scene's texts as its reason, and says no.</summary>
    protected static bool Refuse(KestButton button, string message)
    {
        button.errorMsg = KestLocalization.GetScene("Msg", message);
        return false;
    }

    /// <summary>The name of an operation that adds so many levels.</summary>
    protected static string LevelUpName(int levelAdd) => levelAdd > 1 ? $"LevelUp{levelAdd}" : "LevelUp";

    /// <summary>How many levels the player's money pays for, and their price; none goes beyond the level of his base.</summary>
    /// <param name="priceFrom">The money for the step from a level to the next.</param>
    protected static (int levels, int price) AffordableLevels(int level, int highestLevel, int most, Func<int, int> priceFrom)
    {
        var wanted = Math.Min(most, Math.Min(highestLevel, QXWorldData.playerBase.level) - level);
        var (levels, price) = (0, 0);
        for (; levels < wanted; levels++)
        {
            var step = priceFrom(level + levels);
            if (step > QXWorldData.account.money - price) break;
            price += step;
        }
        return (levels, price);
    }

    /// <summary>Asks about several levels at once when they are dear.</summary>
    /// <param name="level">Before they are added.</param>
    protected static string? AskIfDear(int level, (int levels, int price) step) =>
        step.price > QXWorldData.account.money / dearPart
            ? KestLocalization.FormatSceneType("Msg", "LevelUpConfirm", step.price, level + step.levels)
            : null;
}
