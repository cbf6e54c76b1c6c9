namespace ClientTests;

/// <summary>A player with two ships and spare parts, and his moves in the editor.</summary>
internal static class Shipwright
{
    // The first ship is that of a new player; the second is a bare hull with a higher score.
    internal const int vanguard = 1, colossus = 2;
    internal const int fittedCannon = 2, leftGun = 3, rightGun = 4, spareCannon = 30, spareGun = 31;

    internal static CustomUnit ship => QXUnitEditorUIEvent.FindUnit()!;

    internal static SceneObject warehouse => QXUnitEditorPage.instance!.partWarehouseView.sceneObject;

    internal static QXUnitEditorUnitSlot[] frames => [.. QXUnitEditorPage.instance!.panelUnitView.GetAllInChildren<QXUnitEditorUnitSlot>()];

    internal static PartGridDragButton[] buttons => [.. QXUnitEditorPage.instance!.sceneObject.GetAllInChildren<PartGridDragButton>()];

    internal static void Prepare(Json role)
    {
        Admiral.Prepare(role);
        Quartermaster.Add(role, $"{spareCannon}|Cannon|2|1|1|0|0||");
        Quartermaster.Add(role, $"{spareGun}|Gatling|1|1|1|0|0||");
    }

    internal static void Open(string layer = "", int unitId = vanguard, Action<Json>? prepare = null)
    {
        Lobby.Open(QXUnitEditorPage.pageName, data: unitId, prepare: Prepare + prepare);
        if (layer != "") Choose(layer);
    }

    internal static void Choose(string layer) => Quartermaster.Click($"SlotLayerButton_{layer}");

    internal static SceneObject Frame(string slot) => frames.Single(frame => frame.slot!.name == slot).sceneObject;

    internal static SceneObject Button(int partId) => buttons.Single(button => button.partData?.id == partId).sceneObject;

    internal static void Drag(int partId, SceneObject target)
    {
        Finger.Drag(Button(partId), Finger.On(target));
        Finger.Run(0.3f);
    }

    /// <summary>Begins to drag a part, and holds it.</summary>
    internal static void Lift(int partId, Vector2 to)
    {
        Finger.Down(Finger.On(Button(partId)));
        Finger.Move(to);
    }

    internal static void Tap(int partId)
    {
        Finger.Click(Button(partId));
        Finger.Run(0.5f);
    }

    /// <summary>What a ship's design has in a slot; 0 for nothing.</summary>
    internal static int In(string slot, int unitId = vanguard) =>
        QXWorldData.customUnits.Get(unitId)!.slots.Where(each => each.name == slot).Select(each => each.id).SingleOrDefault();

    /// <summary>Gives the second ship another hull, and fills its slots with new parts.</summary>
    /// <param name="fitted">Pairs such as "Gun1=Gatling".</param>
    internal static void Refit(Json role, string hull, params string[] fitted)
    {
        var design = role.Field("customUnits").items.Last();
        role.Field("parts").items.Single(part => part.Int("id") == design.Int("rootId")).Set("n", hull);
        foreach (var (index, pair) in fitted.Index())
        {
            Quartermaster.Add(role, $"{150 + index}|{pair.Split('=')[1]}|{index % 4}|1|1|0|0||");
            design.Field("slots").Add(new Json { { "n", pair.Split('=')[0] }, { "id", 150 + index } });
        }
    }

    /// <summary>Fails unless each part is in one place, on which its record, the designs, the models and the screen agree.</summary>
    internal static void AssertEachPartOnce()
    {
        var designs = QXWorldData.customUnits.unitIdList.Select(id => QXWorldData.customUnits.Get(id)!).ToList();
        var byDesigns = designs.SelectMany(design =>
            design.slots.Select(slot => slot.id).Append(design.rootId).Select(id => (id, design.id)));
        var byRecords = QXWorldData.parts.all.Values.Where(part => part.isInstalled).Select(part => (part.id, part.installOn));
        var byModels = designs.SelectMany(design =>
            Admiral.catalogue.GetCustomUnit(design.id)!.allParts.Select(part => (part.id, design.id)));
        Assert.Equal(byDesigns.Order(), byRecords.Order());
        Assert.Equal(byDesigns.Order(), byModels.Order());
        if (Lobby.pages.curPageName != QXUnitEditorPage.pageName) return;
        Assert.All(frames, frame => Assert.Equal(frame.slot!.partPlugin.Living()?.dataPart, frame.Get()));
    }
}
