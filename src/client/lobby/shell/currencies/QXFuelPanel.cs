/*
 * Compares fuel, capacity and the current second with what was last written, and rewrites the
 * texts, the progress image and the enter button only when one of them differs.
 */
namespace Game;

/// <summary>The fuel in the currency bar, and the time until there is more.</summary>
public sealed class QXFuelPanel : AmountPanel
{
    [Authored] public Text textFuel = null!;
    [Authored] public Text textFuelRecover = null!;
    [Authored] public Image imageFuelRecoverProcess = null!;

    private (int fuel, int capacity, int second)? written;

    private static DataPlayerInfo tank => QXWorldData.playerInfo;
    private static string level => $"{tank.fuel}/{tank.maxFuel}";

    private protected override (string, string) scriptName => ("", "Fuel");
    private protected override string description =>
        $"{KestLocalization.Get("Fuel")} {level}\n{KestLocalization.Get("DefaultDesc", "Fuel")}";

    /// <summary>
    /// Null equals no state, so the first step after enabling rewrites everything.
    /// </summary>
    protected override void OnEnable() => written = null;

    protected override void OnStep()
    {
        if (!GameClient.isLoginOK) return;
        var isFilling = tank.fuel < tank.maxFuel;
        // Below capacity, the second makes the tuple change once a second, which keeps the
        // countdown moving. At 10 of 10 it is fixed at 0, so nothing is rewritten until fuel or
        // capacity changes.
        var now = (tank.fuel, tank.maxFuel, isFilling ? (int)Time.unscaledNow : 0);
        if (written == now) return;
        written = now;
        textFuel.text = level;
        textFuelRecover.text = isFilling ? KestLocalization.FormatUI("FuelRecover", tank.GetFuelAddLeftTime()) : "";
        textFuelRecover.sceneObject.SetActive(isFilling);
        imageFuelRecoverProcess.fillAmount = tank.GetFuelAddLeftRate();
        OfferMore();
    }
}
