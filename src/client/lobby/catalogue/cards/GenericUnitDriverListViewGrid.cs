namespace Game;

/// <summary>One seat of a unit, with its pilot if it has one.</summary>
public class GenericUnitDriverListViewGrid : Component
{
    [Authored] public Image imageIcon = null!;
    [Authored] public Image iconQuality = null!;
    [Authored] public Text textName = null!;
    [Authored] public Text textDesc = null!;

    public void Init(DataGenericUnitEx record, int slotId)
    {
        var driver = record.GetDriverSlotInstall(slotId);
        var who = driver is null ? KestLocalization.Get("DriverNoInstall") : QX2GenericInfoDriverIcon.NameAndLevel(driver);
        // An empty seat shows the lock; a pilot whose own icon isn't found gets the common one.
        imageIcon.sprite = driver is null
            ? IconCacheManager.CommonIcon("Lock")
            : IconCacheManager.GetIcon("GUI/DriverIcon", driver.info.icon) ?? IconCacheManager.CommonIcon("None");
        // Seats count from zero but are shown from one, so slotId 0 reads as 1.
        textName.text = $"[{KestLocalization.Get("DriverSlot")}{slotId + 1}] {who}";
        textDesc.text = driver?.desc ?? "";
        // An empty seat takes the colour of quality 0.
        textName.color = textDesc.color = iconQuality.color = Common.driverQualityColors[driver?.quality ?? 0];
    }
}
