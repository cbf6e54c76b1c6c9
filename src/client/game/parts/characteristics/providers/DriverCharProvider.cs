/*
 * Serves as one shared source for pilot characteristics, with level fixed at 1 and star, potential
 * and quality at 0.
 */
namespace Game;

/// <summary>Provides the characteristics of pilots.</summary>
public sealed class DriverCharProvider : ICharProvider
{
    public static DriverCharProvider inst { get; } = new();
    public static string Remark() => "Driver";

    public int GetLevel() => 1;
    public int GetStar() => 0;
    public int GetPotential() => 0;
    public string GetCharProviderName() => KestLocalization.Get("CharRemark", "Driver");
    public int GetQuality() => 0;
}
