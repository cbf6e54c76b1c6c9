namespace Game;

/// <summary>A source of healing beside the healing unit that hears about its heals and colours their numbers.</summary>
public interface IMedicSource
{
    void OnUnitMedicOn(Unit target, int realMedicHp);
    void OnShieldMedicOn(Unit target, int realMedicHp);
    void OnArmorMedicOn(Unit target, int realMedicHp);
    int tipsColorIndexOnUnit { get; }
    int tipsColorIndexOnShield { get; }
    int tipsColorIndexOnArmor { get; }
    string name { get; }
    string category { get; }
}
