namespace Game;

/// <content>Gives a unit its AI, by class or by name.</content>
public partial class QXUnitAI
{
    /// <summary>The class that the table names for a unit; another one where it says nothing special.</summary>
    public static string ClassFor(string unitName, string otherwise) =>
        QXUnitConfigDefine.Get(unitName) is { ai: not nameof(QXUnitAI) } config ? config.ai : otherwise;

    /// <summary>Gives a unit the AI of this class name, or a plain one when that fails.</summary>
    public static QXUnitAI Create(Unit unit, string aiName)
    {
        var script = ScriptClass.Named(aiName);
        try
        {
            if (script is not null) return Alone(CreateLua(unit, script));
            return Create(unit, ClassRegistry<QXUnitAI>.Find(aiName) ?? throw new KeyNotFoundException("there is no such class"));
        }
        catch (Exception error)
        {
            KestLog.Warning($"Create QXUnitAI{(script is not null ? "(lua)" : "")} fail : {aiName}:{error.Message}");
            return Alone(unit.sceneObject.Add<QXUnitAI>());
        }
    }

    public static QXUnitAI Create(Unit unit, Type type) => Alone((QXUnitAI)(unit.sceneObject.Get(type) ?? unit.sceneObject.Add(type)));
    public static T Create<T>(Unit unit) where T : QXUnitAI => (T)Create(unit, typeof(T));

    private static QXUnitAILua CreateLua(Unit unit, string className)
    {
        var ai = unit.sceneObject.Add<QXUnitAILua>();
        ai.LuaAwake(className);
        return ai;
    }

    /// <summary>A unit obeys only one: others of an earlier life go, and one that failed half-made.</summary>
    private static QXUnitAI Alone(QXUnitAI ai)
    {
        using var all = Scratch<QXUnitAI>.Rent();
        ai.sceneObject.GetAll(all.list);
        foreach (var other in all.list)
        {
            if (other == ai) continue;
            // A boss doesn't die by getting another AI.
            (ai.isCountedBoss, other.isCountedBoss) = (ai.isCountedBoss || other.isCountedBoss, false);
            Destroy(other);
        }
        return ai;
    }
}
