namespace Game;

/// <content>Makes weapons by the names of their classes.</content>
public abstract partial class Weapon
{
    /// <summary>Gives an object a weapon of this class, or one that never fires when there is no such class.</summary>
    public static Weapon Create(SceneObject on, string className)
    {
        if (ClassRegistry<Weapon>.Find(className) is { } type) return (Weapon)(on.Get(type) ?? on.Add(type));
        KestLog.Info("Create weapon fail : " + className);
        return on.GetOrAdd<WeaponNone>();
    }
}
