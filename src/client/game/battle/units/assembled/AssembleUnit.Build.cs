/*
 * Turns a design into a living unit: _Init stores the design and runs a fixed row of steps, which
 * build the part tree, give it a model, load its records and calculate its values. Each step
 * relies on fields that earlier ones have set, above all rootPart and mainFrame. An exception ends
 * the row and is logged.
 */
namespace Game;

/// <content>Builds it from its design.</content>
public abstract partial class AssembleUnit
{
    /// <summary>Builds the unit from its design; a failure leaves it as far as it got.</summary>
    protected void _Init(DataAssembleUnit data, bool useAttackDistance2, UnitHideFlag unitHideFlag)
    {
        this.useAttackDistance2 = useAttackDistance2;
        dataAssembleUnit = data;
        partError = false;
        if (data.rootId == 0)
        {
            partError = true;
            KestLog.Error("AssembleUnit._Init: root part Id is 0");
            return;
        }
        // Recalc writes into this array, so it must exist before the steps run.
        summaryAttr = new int[(int)UnitSummaryAttrType._Count];
        this.unitHideFlag = unitHideFlag;
        // The order matters: LoadInfos needs the mainFrame from BuildTree, and Recalc needs the
        // model from GiveModel.
        Action[] steps = [MakeRootSlot, TakeLayer, BuildTree, GiveModel, LoadInfos, Recalc, Init, HideChildEffects];
        var step = 0;
        try
        {
            for (; step < steps.Length; step++) steps[step]();
        }
        catch (Exception failure)
        {
            // Steps are counted from 1 in the log, so a failure in LoadInfos shows as 5.
            KestLog.Error($"AssembleUnit._Init error :{step + 1},ex={failure}");
        }
    }

    private void MakeRootSlot()
    {
        rootSlot = sceneObject.GetOrAdd<Slot>();
        rootSlot.slotEnable = PartSub.MainFrame;
    }

    private void TakeLayer() => sceneObject.layer = LayerManager.LayerOf(this);

    private void BuildTree()
    {
        if (Part.CreatePart(dataAssembleUnit!.rootId, dataAssembleUnit.slots, null, this) is not { } root)
            throw new InvalidOperationException("there is no root part");
        root.SetParent(sceneObject, keepWorld: false);
        root.localPosition = default;
        rootPart = root.Get<Part>()!;
        // Slot and part are linked in both directions.
        rootSlot.partPlugin = rootPart;
        rootPart.slotPlug = rootSlot;
        mainFrame = root.Get<MainFrame>();
    }

    private void GiveModel()
    {
        style = Common.factions[faction].style;
        // A root part without a model gets an empty one on the unit's own object.
        if (rootPart!.model != null) return;
        rootPart.model = sceneObject.Add<Model>();
        rootPart.model.New(null, null, Common.factions[faction].mainColor, faction, 0, "");
    }

    private void LoadInfos()
    {
        var info = PartDefine.GetInfo(mainFrame!.name);
        unitName = name = KestXmlUtils.ReadAttrStr(info, "unitName", "");
        shieldInfo.LoadInfo(info);
        mainInfo.LoadInfo(info, this);
        engineInfo.LoadInfo(PartDefine.GetInfoEngine(mainFrame.name));
        shieldInfo.AdjustInfoFromMainFrameModel(this);
    }

    private void HideChildEffects()
    {
        // Only units built hidden start with effects and shield off.
        if (unitHideFlag != UnitHideFlag.Hide) return;
        _unitHideFlag_shown = false;
        model!.EnableEffect(false);
        if (shield != null) shield.EditMode_Hide();
    }
}
