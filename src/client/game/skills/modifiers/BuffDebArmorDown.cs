/*
 * Works out a loss for each plate on init, takes it off on start and gives the same number back on
 * cancel.
 */
namespace Game;

/// <summary>Lowers the armour of each plate.</summary>
public sealed class BuffDebArmorDown : TimedDebuff
{
    [Attr("armorDownPercent")] public float percent;
    [Attr("defenceDownLimit", keep = true)] public float armorDownLimit = 50;
    public readonly int[] armorDown = new int[3];

    protected override void OnInit()
    {
        base.OnInit();
        // With 80 percent, a limit of 50 and armour 200, the loss is 100. The index ties loss to
        // plate, so a unit may have three plates at most.
        for (var i = 0; i < unitOn.armors.Length; i++)
            if (unitOn.armors[i].Living() is { } plate) armorDown[i] = Percent.Of(Math.Min(percent, armorDownLimit), plate.armor);
    }

    protected override void OnStart()
    {
        for (var i = 0; i < unitOn.armors.Length; i++)
        {
            if (unitOn.armors[i].Living() is not { } plate) continue;
            plate.armorBuffAdd -= armorDown[i];
            ShowBad("ArmorBroker");
        }
    }

    protected override void OnCancel(BuffCancelReason reason)
    {
        // A plate that died meanwhile is passed over.
        for (var i = 0; i < unitOn.armors.Length; i++)
            if (unitOn.armors[i].Living() is { } plate) plate.armorBuffAdd += armorDown[i];
    }
}
