namespace Game;

/// <content>The quality up to which it goes on hiring by itself.</content>
public partial class QX2DriverCreateWindow
{
    private const int off = 0;

    /// <summary>How long a pilot who isn't good enough is seen, and how long after his replacement is ordered.</summary>
    private const float glanceTime = 0.3f, orderTime = 0.1f;

    private static readonly (int quality, string label)[] targets = [(off, "Closed"), (2, "Blue"), (3, "Purple"), (4, "Orange")];

    [Authored] public Button buttonPrev = null!, buttonNext = null!;
    [Authored] public Text textChoose = null!;

    /// <summary>Explains the choice, and tells the odds of what is chosen.</summary>
    [Authored] public Text textAuto = null!;

    public int autoQuality { get; private set; }

    /// <summary>One pilot in so many is as good as the chosen quality.</summary>
    private int pilotsPerTarget => Numbers.Round(100 / ConfigDriver.ChanceOf(autoQuality));

    private string odds => KestLocalization.FormatUIType("Pilots", "Odds", KestLocalization.GetUI("Default", targets[chosen].label), pilotsPerTarget);

    /// <summary>What the question before hiring adds, since it may go on for long.</summary>
    private string warning => autoQuality == off ? "" : $"\n\n{odds} {KestLocalization.FormatUIType("Pilots", "OddsPrice", PriceOfTarget())}";

    private int chosen => Array.FindIndex(targets, target => target.quality == autoQuality);

    public void OnClickNext() => Choose(targets[(chosen + 1) % targets.Length].quality);
    public void OnClickPrev() => Choose(targets[(chosen + targets.Length - 1) % targets.Length].quality);

    private void Choose(int quality)
    {
        autoQuality = quality;
        SetState();
    }

    public void SetState()
    {
        textChoose.text = KestLocalization.GetUI("Default", targets[chosen].label);
        textChoose.color = autoQuality == off ? Common.normalTextColor : Common.driverQualityColors[autoQuality];
        textAuto.text = autoQuality == off ? KestLocalization.GetUI("Pilots", "Auto") : odds;
    }

    private string PriceOfTarget() => cost.Multiply(pilotsPerTarget).ToString(KestAmount.Format.ThousandSeparated, errorCheck: false);

    private IEnumerator<Wait> RecreateByItself()
    {
        buttonCreateAgain.interactable = false;
        if (!OnCheckRecreate(buttonCreateAgain))
        {
            Choose(off);
            yield break;
        }
        yield return Wait.Seconds(glanceTime);
        var request = _Recreate();
        yield return Wait.Seconds(orderTime);
        StartRoutine(_Show(request));
    }
}
