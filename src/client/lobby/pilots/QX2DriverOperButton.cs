/*
 * Reads the button's three untyped data values as unit source, pilot and seat number, so they must
 * be set in that order and with those types.
 */
namespace Game;

/// <summary>An operation button of a pilot's window.</summary>
public class QX2DriverOperButton : OperButton
{
    internal QX2GenericSource source => (QX2GenericSource)data1!;
    internal DataDriver driver => (DataDriver)data2!;
    internal int slotId => (int)data3!;
    internal DriverCosts costs => new(source);

    protected override string iconFolder => "Driver/";

    protected override string TitleOf(string operation) => KestLocalization.GetUI("DriverOperButton", operation);
}
