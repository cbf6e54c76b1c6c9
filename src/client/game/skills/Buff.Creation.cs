namespace Game;

public abstract partial class Buff
{
    public static Buff? CreateAndAdd(Unit? unitOn, Skill? srcSkill, string buffTypeName, BuffGetMode buffGetMode) =>
        CreateAndAdd(unitOn, srcSkill, buffTypeName, "", buffGetMode);

    /// <summary>Gives a unit a buff by the name of its type; none when the unit refuses it or only renews the one that it has.</summary>
    public static Buff? CreateAndAdd(Unit? unitOn, Skill? srcSkill, string buffTypeName, string buffName, BuffGetMode buffGetMode) => throw new NotImplementedException();

    public static Buff? CreateAndAdd<T>(Unit? unitOn, Skill? srcSkill, string buffName, BuffGetMode buffGetMode) where T : Buff, new() => throw new NotImplementedException();

    /// <summary>The same, but the caller sets the buff up and attaches it with <see cref="InitAndAdd"/>.</summary>
    public static Buff? Create<T>(Unit? unitOn, Skill? srcSkill, string buffName, BuffGetMode buffGetMode) where T : Buff, new() => throw new NotImplementedException();

    public static void InitAndAdd(Buff buff, Unit unitOn, Skill? srcSkill) => throw new NotImplementedException();
}
