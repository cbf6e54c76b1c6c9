/*
 * Writes the state of the unit manager as text: the registered units, the freed ones that still
 * wait, the pools and the children of the three scene nodes. Debug puts the sections together with
 * one helper for each kind of container, and Children uses DebugMsg for a full line per unit. It
 * reads the manager's static state and changes none of it.
 */
using System.Text;

namespace Game;

/// <content>All units as text, for reports of errors.</content>
public partial class UnitManager
{
    public static string DebugMsg(Unit? unit)
    {
        if (unit == null) return "[unit is null]";
        var ai = unit.sceneObject.Get<QXUnitAI>();
        var place = unit.sceneObject;
        // tp is the position of the scene object and ps that of the unit, so a difference between
        // them shows up; hp is the current value, not the maximum.
        return $"{place.name}:pl={unit.playerId}:id={unit.id}:cl={unit.channel}:st={unit.state}:tp={place.position}:ps={unit.position}" +
            $":cm={ai.Living()?.PeekCmd()}:ac={ai.Living()?.channel}:tl={unit.inTelport}:hp={unit.curHp}" +
            $":tw=t={(Tweens.IsPlaying(place) ? "yes" : "no")}" +
            $":fa={Numbers.Text(unit.rotateZ)}:up={place.up}:sc={Numbers.Text(place.localScale.x)}";
    }

    public static string Debug()
    {
        var text = new StringBuilder();
        // Looks the player up without GetUnits, which would add an empty list; a player without a
        // list is shown as "null".
        for (var player = 0; player < 2; player++) List(text, $"playerUnits{player}", playerUnits.GetValueOrDefault(player));
        List(text, "allUnits", allUnits);
        Waiting(text, "~~m_RecycleDelay=", freed);
        text.Append("~~m_Recycle\n");
        // The class is cut to its first letter, S or P for the two classes that are pooled. The
        // creator flag isn't shown, so two pools may carry the same label.
        foreach (var (key, pool) in pools) Waiting(text, $"~~m_Recycle: [{key.clazz.ToString()[0]}.{key.name}.{key.playerId}]=", pool);
        text.Append("\n==================================\n");
        // The nodes are children of the manager, so they are read only while there is one.
        if (manager == null) return text.ToString();
        Children(text, "~~m_UnitNode=", unitNode);
        Children(text, "~~m_DieNode=", dieNode);
        Children(text, "~~m_RecycleNode=", recycleNode);
        return text.ToString();
    }

    private static void List(StringBuilder text, string name, KestLinkedList<Unit>? units)
    {
        text.Append("~~").Append(name).Append('=').Append(units is null ? "null" : $"{units.Count}").Append('\n');
        if (units is null) return;
        foreach (var unit in units) text.Append($"{unit.id}:{unit.unitName}, ");
        text.Append('\n');
    }

    private static void Waiting(StringBuilder text, string name, Queue<Unit> units)
    {
        text.Append(name).Append(units.Count).Append('\n');
        // The count above includes units destroyed while they waited; they are skipped here, so
        // fewer entries than the count may follow.
        foreach (var unit in units)
            if (unit != null) text.Append($"{unit.id}:{unit.name}:time={Numbers.Text(unit.freeTime)}, ");
        text.Append('\n');
    }

    private static void Children(StringBuilder text, string name, SceneObject node)
    {
        text.Append(name).Append(node.children.Count).Append('\n');
        foreach (var child in node.children) text.Append(DebugMsg(child.Get<Unit>())).Append('\n');
    }
}
