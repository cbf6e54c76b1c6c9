namespace Game;

/// <summary>Lets the image of its object show a currency.</summary>
public sealed class AccountTypeIcon : Component
{
    public void Show(AccountType type) => sceneObject.GetOrAdd<Image>().sprite = GoodsIcons.Account(type);
}
