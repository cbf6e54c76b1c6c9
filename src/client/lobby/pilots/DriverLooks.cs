namespace Game;

/// <summary>How screens show a pilot.</summary>
internal static class DriverLooks
{
    internal static Sprite? IconOf(DataDriver driver) => IconCacheManager.GetIcon("GUI/DriverIcon", driver.info.icon);

    internal static Color ColorOf(DataDriver driver) => Common.driverQualityColors[driver.quality];

    /// <summary>Writes his name and what he gives, in the colour of his quality.</summary>
    internal static void Describe(DataDriver driver, Text name, Text description)
    {
        name.text = KestLocalization.GetCore("Driver", driver.name);
        description.text = driver.desc;
        name.color = description.color = ColorOf(driver);
    }
}
