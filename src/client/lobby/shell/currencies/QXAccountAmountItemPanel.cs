/*
 * Splits a name such as "Account.Money" into a class and a type, from which balance, icon and
 * description are looked up. Show has to succeed once before OnStep does anything, as it creates
 * the counter that then follows the balance each frame.
 */
namespace Game;

/// <summary>One currency, item or collection in the currency bar.</summary>
public sealed class QXAccountAmountItemPanel : AmountPanel
{
    [Authored] public Text textValue = null!;
    [Authored] public Image imageIcon = null!;

    private AmountClazz clazz;
    private string typeName = "";
    private CountingText? counter;

    private protected override (string, string) scriptName => (clazz.ToString(), typeName);
    private protected override string description => AmountClazzHelper.GetLongDesc(clazz, typeName, balance);
    private int balance => AmountClazzHelper.GetBalance(clazz, typeName);

    /// <param name="fullName">A class and a type, as "Account.Money", or a class alone.</param>
    public void Show(string fullName)
    {
        var names = fullName.Split('.', 2);
        if (!Enum.TryParse(names[0], out AmountClazz named))
        {
            KestLog.Error($"QXAccountAmountItemPanel: fullName[{fullName}] is invalid");
            return;
        }
        clazz = named;
        if (clazz is AmountClazz.Account or AmountClazz.PlayerItem or AmountClazz.PlayerCollection) typeName = names[^1];
        counter ??= new CountingText(textValue, speed: 100);
        // Jumping instead of counting keeps a reused panel from running from the old currency's
        // number to the new one's. Class and type must be set before, since balance reads both.
        counter.Jump(balance);
        imageIcon.sprite = AmountClazzHelper.GetIcon(clazz, typeName);
        OfferMore();
    }

    protected override void OnStep()
    {
        if (GameClient.isLoginOK) counter?.Follow(balance);
    }
}
