namespace Game;

/// <summary>
/// What a desktop has of a phone's services; it has no outside login, store, advertising or analytics, and says so at once.
/// </summary>
public sealed class DesktopSide : IPhoneSide
{
    public bool isMobile => false;

    public object? Call(string className, string method, object?[] arguments)
    {
        switch (className, method, arguments)
        {
            case (Phone.utilities, SystemUtils.defaultMessageMethod, [string message]):
                SystemMessage.Show(message);
                return null;
            case (Phone.utilities, SystemUtils.isInstalledMethod, [string]):
                return false;
            case (Phone.utilities, ShareDefault.textMethod or ShareDefault.pictureMethod, [_, string text, ..]):
                Device.clipboard = text;
                SystemMessage.Show(KestLocalization.GetUI("Platform", "CopiedToClipboard"));
                return null;
            // Instead of a payment app, the browser shows the checkout page of our own server.
            case (IAPKestUnionAlipaySDK.payClass, IAPKestUnionAlipaySDK.payMethod, [string page]) when IsOnThisMachine(page):
                Device.OpenUrl(page);
                return null;
            default:
                throw new PlatformNotSupportedException($"{className}.{method} is not available on the desktop");
        }
    }

    private static bool IsOnThisMachine(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var page) && page is { IsFile: false, IsLoopback: true };
}
