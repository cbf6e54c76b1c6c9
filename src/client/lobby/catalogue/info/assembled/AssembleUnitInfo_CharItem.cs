/*
 * Takes the unit that is broadcast to MC_Show and, by the name of its object, either writes a
 * plain row through ShowValue or draws the power load with its colour, bar and warning sign. The
 * popup about overload comes after a short delay. _msgUnit lasts between calls, so that a refresh
 * of the same unit doesn't repeat the popup; OnEnable clears it, and OnDisable cancels a popup
 * that is still waiting.
 */
namespace Game;

/// <summary>One summed value of a custom unit, chosen by the name of its object; that of its power warns of overload.</summary>
public class AssembleUnitInfo_CharItem : ValueRow
{
    private const string power = "Power";
    private const float nearlyFull = 0.9f;
    private const float warningDelay = 0.15f;
    private const float warningTime = 3;

    private static readonly Color overloadColor = new(1, 0.4f, 0);
    private static readonly Color nearlyFullColor = new(1, 0.8f, 0);

    /// <summary>
    /// Read once in OnCreate, before ShowPower overwrites the text's colour; a normal load goes
    /// back to it.
    /// </summary>
    private Color _orignColor;

    /// <summary>The unit that was shown last; an overloaded one is warned of only once.</summary>
    private AssembleUnit? _msgUnit;

    private static string overloadText => KestLocalization.GetScene("Msg", "PowerSupplyOverLoad");

    protected override void OnCreate() => _orignColor = textValue.color;

    protected override void OnEnable() => _msgUnit = null;

    protected override void OnDisable() => Tweens.Kill(this);

    public void MC_Show(AssembleUnit unit)
    {
        if (name == power) ShowPower(unit);
        else ShowValue(RowOf(unit));
    }

    /// <summary>
    /// Null, for a name that isn't listed, makes ShowValue leave the row alone. The first ShieldHP
    /// arm needs both a generator and an enabled shield; without them the second gives 0 and an
    /// empty text, so a press opens no popup.
    /// </summary>
    private (int, string)? RowOf(AssembleUnit unit) => name switch
    {
        "HP" => (unit.hp, $"{unit.mainInfo.ToHpText()}\n{unit.mainInfo.ToDefenceText()}"),
        "ShieldHP" when unit.shieldGen != null && unit.shieldInfo is { shieldEnable: true } shield =>
            (shield.shieldHp.total, $"{shield.ToHpText()}\n{shield.ToDefenceText()}\n{shield.ToRpsText()}"),
        "ShieldHP" => (0, ""),
        "Score" => ScoreOf(unit),
        "Attack" => Summary(unit, UnitSummaryAttrType.Dps, UnitSummaryAttrType.Dph),
        "Armor" => Summary(unit, UnitSummaryAttrType.Armor, UnitSummaryAttrType.ArmorHp),
        "MoveSpeed" => (unit.engine.moveSpeed, unit.engineInfo.ToMoveSpeedText()),
        _ => null,
    };

    private static (int, string) Summary(Unit unit, UnitSummaryAttrType shown, UnitSummaryAttrType second)
    {
        return (unit.summaryAttr[(int)shown], $"{Line(shown)}\n{Line(second)}");

        string Line(UnitSummaryAttrType type) => $"{KestLocalization.GetCore("UnitSummaryAttr", $"{type}")} {unit.summaryAttr[(int)type]}";
    }

    private void ShowPower(AssembleUnit unit)
    {
        var (used, supply) = (unit.curPowerUsed, unit.powerSupply);
        var isOverloaded = used > supply;
        textValue.text = $"{used}/{supply}";
        textValue.color = ColorOfLoad(used, supply);
        if (textValue.sceneObject.Find("Name")?.Get<Text>() is { } label) label.color = textValue.color;
        if (sceneObject.Find("Progress")?.Get<Image>() is { } progress)
        {
            progress.color = textValue.color;
            // The cast keeps the fraction: 45 of 60 fills 0.75. With a supply of 0 and nothing
            // used the unit isn't overloaded, so the divisor is held at 1 or more and the bar is
            // empty.
            progress.fillAmount = isOverloaded ? 1 : (float)used / Math.Max(supply, 1);
        }
        if (sceneObject.Find("Warn") is { } sign) ShowWarning(sign, isOverloaded, unit);
        // Must come after ShowWarning, which compares with the unit shown before to tell a new one
        // from a refresh.
        _msgUnit = unit;
        info = $"{unit.mainInfo.ToPowerSupplyText()}\n{Const.AttributeText("PowerUsed", $"{used}")}";
        if (isOverloaded) info += $"\n{overloadText}";
    }

    /// <summary>
    /// With a supply of 100, 80 used keeps the original colour, 95 and 100 are nearly full, and 101
    /// is overloaded.
    /// </summary>
    private Color ColorOfLoad(int used, int supply)
    {
        if (used > supply) return overloadColor;
        return used > nearlyFull * supply ? nearlyFullColor : _orignColor;
    }

    private void ShowWarning(SceneObject sign, bool isOverloaded, AssembleUnit unit)
    {
        sign.SetActive(isOverloaded);
        // The tween has this row as its id, by which OnDisable finds and kills it.
        if (isOverloaded && _msgUnit != unit && !KestPopupTextWindow.IsShown()) Tweens.Call(warningDelay, Warn).Unscaled().Id(this);

        void Warn() => KestPopupTextWindow.ShowMsg(
            overloadText, KestPopupWindowHelper.GetPopupScreenPoint(sign.uiRect!, new Vector2(0, 1.25f), 0), warningTime);
    }
}
