namespace Game;

/// <summary>The root of the signed-in player's data.</summary>
public static partial class QXWorldData
{
    /// <summary>The player as a participant of battles; shares the lists of this root.</summary>
    public static PlayerData player { get; set; } = new();

    public static DataTalentTechList talentTech { get; set; } = new();
    public static DataCustomUnitList customUnits { get; set; } = new();
    public static DataPlayerPermissionList permissions { get; set; } = new();
    public static QXEndlessData endless { get; set; } = new();
}
