namespace Game;

public partial class QXUnitAI
{
    /// <summary>Gives a unit the AI of this class name; a plain one when there is no such class.</summary>
    public static QXUnitAI Create(Unit unit, string aiName) => throw new NotImplementedException();

    public static QXUnitAI Create(Unit unit, Type type) => (QXUnitAI)(unit.sceneObject.Get(type) ?? unit.sceneObject.Add(type));
    public static T Create<T>(Unit unit) where T : QXUnitAI => unit.sceneObject.GetOrAdd<T>();
}
