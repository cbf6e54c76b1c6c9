/*
 * Links the shared arranging code to the editor's static class: the overrides forward to it and
 * translate between its forms and those of the base class, such as null for no refusal.
 * OnDriverList also keeps track of who must hear that the list of pilots closes, so its calls have
 * to come in pairs, opening first.
 */
using Editor = Game.QXFleetUseEditorUIEvent;

namespace Game;

/// <summary>Arranges a fleet by the rules of the editor's script.</summary>
public sealed class ScriptedFleetArrangement : FleetArrangement
{
    public override bool IsInUse(QX2GenericSource source) => Editor.IsInUse(source);

    public override QX2GenericSource? GetInUseSource(GenericType type, int slotId) => Editor.GetInUseSource(type, slotId);

    /// <summary>Scripted fleets hold nothing but ships.</summary>
    public override IEnumerable<QX2GenericSource> Candidates(GenericType type)
    {
        var sources = Editor.GetSourceArray(type) ?? [];
        // The script is asked for the other kinds as well, but its answer for them is dropped.
        return type is GenericType.CustomUnit or GenericType.Unit ? sources : [];
    }

    public override void SetUse(GenericType type, int slotId, QX2GenericSource? source)
    {
        if (source is null) Editor.SetUnuse(type, slotId);
        else Editor.SetUse(type, slotId, source);
    }

    public override string? DragRefusal(QX2GenericSource source) => Editor.DragCheck(source, out var reason) ? null : reason;

    public override string? DropRefusal(bool toList, GenericType type, int slotId, QX2GenericSource source) =>
        Editor.DropCheck(toList, type, slotId, source, out var reason) ? null : reason;

    public override void OnDriverList(bool isOpen)
    {
        // Fixed at opening, so the callback that heard the list open also hears it close, even if
        // Free has cleared onDriverWinowShow in between.
        if (isOpen) Editor.onDriverWinowShowCallOnce = Editor.onDriverWinowShow;
        if (Editor.onDriverWinowShowCallOnce is { } owner)
        {
            owner(isOpen);
            if (!isOpen) Editor.onDriverWinowShowCallOnce = null;
            return;
        }
        Editor.mainPanel.Living()?.SetActive(!isOpen);
        // Choosing the same kind again makes the slots reload, so they show what changed while the
        // panel was hidden.
        if (!isOpen) ChangeItemType(curItemType);
    }
}
