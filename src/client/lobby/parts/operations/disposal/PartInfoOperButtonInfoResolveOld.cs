using KestUI;

namespace Game;

/// <summary>Dismantles a part of the warehouse the simple way, in which its stars are lost.</summary>
public class PartInfoOperButtonInfoResolveOld(Action<KestButton>? onClickPost) : PartDisposal("Resolve")
{
    protected override void Run(PartInfoOperButton button, Part part)
    {
        var data = part.dataPart!;
        if (!IsWorkshopOpen(button) || IsBuiltIn(part) || !IsUnlocked(button, data)) return;
        var question = KestLocalization.GetUI(IsFine(data) ? "PartHQResolveMsg" : "PartLevelOrStarUpResolveMsg");
        if (IsPrecious(data)) Ask(question, "PartResolveConfirm", () => Resolve(button, data, onClickPost));
        else Resolve(button, data, onClickPost);
    }
}
