/*
 * Brings the screens of the armory into the state in which a picture of each is taken; nothing is
 * asserted here. A sample opens a screen, mostly with parts added to the player's role beforehand,
 * and then taps a part or clicks its way to the dialog in question. The helpers and the numbers of
 * the parts, such as epic or starred, come from the static import.
 */
using static ClientTests.Quartermaster;

namespace ClientTests;

/// <summary>The warehouse, the pop-up of a part, and the rooms of the armory.</summary>
internal static class ArmorySamples
{
    [Sample]
    private static void Warehouse() => Open(prepare: AddAllKinds);

    [Sample]
    private static void EmptyWarehouse()
    {
        // Goes through the lobby without a step that adds parts, so that the list has nothing to
        // show.
        Lobby.Open("PartShop", "PartWarehouse");
        Click("Types/Armor");
    }

    [Sample]
    private static void Qualities()
    {
        Open(prepare: AddAllKinds);
        Click("Types/ModuleSkill", "View/TipsKind", "Qualities/Handle");
    }

    [Sample]
    private static void RolledPart() => Inspect(epic, "Operations/More");

    [Sample]
    private static void OperationsAlone()
    {
        Open();
        var part = QXWorldData.parts.Get(locked)!;
        // The list of buttons is bound to a panel, so the panel has to be shown first, even though
        // the picture is about the list.
        var panel = PartInfoPopupWindow.Show(part, 100, 1800, true);
        panel.Show(part, null, null, PartInfoShowFlag.None, "");
        PopupPartOperButtonListWindow.ShowWindow(new Vector2(540, 300), false)!.Init(panel, [new PartInfoOperButtonInfoLockEntry(null)]);
    }

    [Sample]
    private static void AllValues() => Inspect(immortal, "Modes/All");

    [Sample]
    private static void SetPart()
    {
        Open();
        Click("Types/WeaponLight");
        Tap(setPart);
    }

    [Sample]
    private static void Story() => Inspect(artifact, "Modes/Infor");

    [Sample]
    private static void Skill() => Inspect(artifact, "Skills/PartSkillRow");

    [Sample]
    private static void StarUp() => Inspect(artifact, "Operations/StarUp");

    [Sample]
    private static void ForgingAStar()
    {
        Inspect(starred, "Operations/StarUp", "Window/Buttons/StarUp");
        // The forging would be over before the picture is taken.
        Tweens.Kill(KestModalDialogManager.instance!.callStack.Last!.Value);
    }

    [Sample]
    private static void Hull()
    {
        Lobby.Open("FleetView", prepare: Prepare);
        OpenHull();
        Click("Modes/All");
        FleetSamples.DrawAllShips();
    }

    [Sample]
    private static void SkillValues()
    {
        // The record starts with 40, the number by which the part is tapped below.
        Open(prepare: role => Add(role, "40|StormRay|8|1|1|0|0||"));
        // Set before the skill is opened, so that its pop-up is built with the detailed values.
        QXOption.skillAttrDetailShow.value = true;
        Click("Types/ModuleSkill");
        Tap(40);
        Click("Skills/PartSkillRow");
    }

    [Sample]
    private static void Dismantling() => Inspect(plain, "Operations/Resolve");

    [Sample]
    private static void DismantlingStars() => Inspect(starred, "Operations/Resolve");

    /// <summary>
    /// The recast asks for a confirmation first, and its Roll button can be reached only after the
    /// Yes.
    /// </summary>
    [Sample]
    private static void Recast() => Inspect(immortal, "Operations/AffixRecast", "MessageBoxYesNo/Yes", "Buttons/Roll");

    [Sample]
    private static void PartShop() => Lobby.Open("PartShop");

    [Sample]
    private static void Selection()
    {
        // All kinds of parts are added so that choosing all of them in the footer has something to
        // mark.
        Open("PartShop", AddAllKinds);
        Click("Sell/Batch", "Footer/All");
    }

    [Sample]
    private static void Forge() => Open("Forge");

    [Sample]
    private static void Uniques() => Open("PartQ9Resolve", AddAllKinds);

    /// <summary>
    /// Opens the armory, taps the part and follows the clicks in their order; each path may lie in
    /// a window that the click before it opened.
    /// </summary>
    private static void Inspect(int part, params string[] clicks)
    {
        Open();
        Tap(part);
        Click(clicks);
    }
}
