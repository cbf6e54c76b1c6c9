/*
 * Collects the characteristics that act on a player's units, sorted by whom they reach: all units,
 * those of one defence type, or those picked by name. The lists are filled in place and handed out
 * uncopied, so a caller who adds to one changes it for the whole player.
 */
namespace Game;

/// <summary>What a player's techs, pilots and units give to all of his units.</summary>
public sealed class PlayerGlobalChars
{
    /// <summary>
    /// Stands in for each name without an entry; something added to it would turn up under all such
    /// names, for all players.
    /// </summary>
    private static readonly List<Characteristic> __empty = [];

    public readonly List<Characteristic> commonChars = [];
    /// <summary>
    /// Indexed by the number of the DefenceType, so the eight lists allow values 0 to 7; a further
    /// type needs a list here.
    /// </summary>
    public readonly List<Characteristic>[] defenceTypeChars = [[], [], [], [], [], [], [], []];
    public readonly List<UnitNameChar> nameMatchChars = [];
    public readonly Dictionary<string, UnitNameChar> unitChars = [];
    public readonly List<C4UInfo> c4uAll = [];

    public void Clear() => throw new NotImplementedException();
    public List<Characteristic> GetDefenceTypeChars(DefenceType type) => defenceTypeChars[(int)type];
    public List<Characteristic> GetOrCreateNameMatchChars(string name) => throw new NotImplementedException();
    public List<Characteristic> GetOrCreateUnitNameChars(string name) => throw new NotImplementedException();

    /// <summary>Not to be added to.</summary>
    public List<Characteristic> FindUnitNameChars(string name) => unitChars.TryGetValue(name, out var found) ? found.chars : __empty;

    public List<Characteristic> FindNameMatchChars(string name) => throw new NotImplementedException();
    public void AddC4UAll(C4UInfo info) => throw new NotImplementedException();
    public void Debug(PlayerData player) => throw new NotImplementedException();
}
