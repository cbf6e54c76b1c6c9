namespace Game;

/// <content>Makes buffs and puts them on units.</content>
public abstract partial class Buff
{
    private static readonly Dictionary<(string name, string type, int? player), string> keys = [];

    public static Buff? CreateAndAdd(Unit? unitOn, Skill? srcSkill, string buffTypeName, BuffGetMode buffGetMode) =>
        CreateAndAdd(unitOn, srcSkill, buffTypeName, "", buffGetMode);

    /// <summary>Gives a unit a buff by the name of its type; none when the unit refuses it or only renews the one that it has.</summary>
    public static Buff? CreateAndAdd(Unit? unitOn, Skill? srcSkill, string buffTypeName, string buffName, BuffGetMode buffGetMode)
    {
        if (unitOn == null || !NameOrSkill(ref buffTypeName, srcSkill)) return null;
        var name = srcSkill is not null && buffName == "" ? srcSkill.name : ScriptClass.Named(buffTypeName) ?? buffTypeName;
        var key = Key(name, buffTypeName, srcSkill);
        return unitOn.buffList.CanAddAndRefresh(key, srcSkill?.genericLevel ?? 1)
            ? Attach(BuffManager.Get(buffTypeName, name, key, buffGetMode), unitOn, srcSkill)
            : null;
    }

    public static Buff? CreateAndAdd<T>(Unit? unitOn, Skill? srcSkill, string buffName, BuffGetMode buffGetMode) where T : Buff, new() =>
        Create<T>(unitOn, srcSkill, buffName, buffGetMode) is { } buff ? Attach(buff, unitOn!, srcSkill) : null;

    /// <summary>Makes a buff that the caller sets up and attaches with <see cref="InitAndAdd"/>.</summary>
    public static Buff? Create<T>(Unit? unitOn, Skill? srcSkill, string buffName, BuffGetMode buffGetMode) where T : Buff, new()
    {
        if (unitOn == null || !NameOrSkill(ref buffName, srcSkill)) return null;
        var key = Key(buffName, ClassName<T>.text, srcSkill);
        return unitOn.buffList.CanAddAndRefresh(key, srcSkill?.genericLevel ?? 1)
            ? BuffManager.Get<T>(ClassName<T>.text, buffName, key, buffGetMode)
            : null;
    }

    public static void InitAndAdd(Buff buff, Unit unitOn, Skill? srcSkill) => Attach(buff, unitOn, srcSkill);

    private static bool NameOrSkill(ref string name, Skill? srcSkill)
    {
        if (name == "") name = srcSkill?.name ?? "";
        if (name == "") KestLog.Error("CreateAndAdd: buffName is empty");
        return name != "";
    }

    private static string Key(string buffName, string buffTypeName, Skill? srcSkill)
    {
        int? playerId = srcSkill?.unit.Living()?.playerId;
        var identity = (buffName, buffTypeName, playerId);
        if (keys.TryGetValue(identity, out var key)) return key;
        key = $"{buffName}.{buffTypeName}.{playerId?.ToString() ?? "*"}";
        keys[identity] = key;
        return key;
    }

    private static Buff? Attach(Buff buff, Unit unitOn, Skill? srcSkill)
    {
        if (unitOn.buffList.IsInDispelDisable(buff)) return null;
        buff.Init(unitOn, srcSkill);
        unitOn.buffList.Add(buff);
        return buff;
    }

    /// <summary>The runtime forgets the names of classes at a collection, and would put them together again.</summary>
    private static class ClassName<T>
    {
        internal static readonly string text = typeof(T).Name;
    }
}
