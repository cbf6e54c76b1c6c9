/*
 * Buffs come from here by type name or type parameter, and Buff.Free hands them back when it is
 * told to recycle.
 */
namespace Game;

/// <summary>Makes buffs by the names of their types and keeps the freed ones for reuse, by key.</summary>
public static class BuffManager
{
    public static void Init() { }
    public static void Clear() => throw new NotImplementedException();
    public static Buff Get(string buffTypeName, string buffName, string buffKey, BuffGetMode buffGetMode) => throw new NotImplementedException();
    public static Buff Get<T>(string buffTypeName, string buffName, string buffKey, BuffGetMode buffGetMode) where T : Buff, new() => throw new NotImplementedException();
    public static void Free(Buff buff) => throw new NotImplementedException();
    /// <summary>
    /// May return null, unlike Get, so the result needs a test.
    /// </summary>
    public static Buff? Create(string buffTypeName, string buffName, string buffKey, BuffGetMode buffGetMode, bool getEmptyIfCreateFail) => throw new NotImplementedException();

    public static T Create<T>(string buffTypeName, string buffName, string buffKey, BuffGetMode buffGetMode) where T : Buff, new()
    {
        var buff = new T();
        // New stores the names before it calls OnNew, so that hook can read them. No unit is set
        // yet: unitOn is still null there.
        buff.New(buffTypeName, buffName, buffKey, buffGetMode);
        return buff;
    }
}
