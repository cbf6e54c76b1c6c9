namespace Game;

/// <summary>A participant's units as the screens list them; for now only their names.</summary>
public class QX2GenericSourceList
{
    private PlayerData? data;

    public IReadOnlyList<string> unitNames { get; private set; } = [];

    public void Load(PlayerData? data)
    {
        this.data = data;
        Recalc();
    }

    public void Recalc() => unitNames = [.. data?.units?.allUnitNames ?? []];
    public void Clear() => Load(null);
}
