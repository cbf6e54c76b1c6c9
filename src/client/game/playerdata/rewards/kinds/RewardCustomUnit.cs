/*
 * Gives a whole ship built from a template and known by the template's name alone. Init takes the
 * quality and the icon from the template; the ship and its parts are built only in AS_ApplyAdd,
 * which keeps them in dataCustomUnitApply and dataPartsApply. ASRollback reads these two to know
 * what to take out, so it undoes the latest grant.
 */
namespace Game;

/// <summary>A whole ship: a hull with the parts that a template names.</summary>
public class RewardCustomUnit : RewardBase
{
    /// <summary>
    /// Cached by CreateMainFrameData for display; a grant gets its own parts from CreateUnit
    /// instead.
    /// </summary>
    private DataPart? dataPartMainframe;

    public RewardCustomUnit() { }
    public RewardCustomUnit(string name) => Init(name);

    /// <summary>What was given last.</summary>
    public DataCustomUnit? dataCustomUnitApply { get; private set; }

    /// <summary>
    /// Replaced by each grant, not added to; empty when the template yields no parts.
    /// </summary>
    public List<DataPart> dataPartsApply { get; private set; } = [];

    public override RewardClazz clazz => RewardClazz.CustomUnit;
    public override Json toJSON => new() { { "c", $"{clazz}" }, { "n", name } };
    public override string toSimpleString => name;
    public override string nameText => desc;
    public override string desc => CustomUnitTemplateDefine.GetNameText(name);

    public override string longDesc => $"{QXUtils.TextColor(desc, qualityColor)}\n{CustomUnitTemplateDefine.GetDescText(name)}\n\n"
        + QX2GenericSource.AssembleUnitDesc(CustomUnitTemplateDefine.GetMainFrameName(name));

    public RewardCustomUnit Init(string name)
    {
        Set(name, 1, CustomUnitTemplateDefine.GetQuality(name), GoodsIcons.Part(CustomUnitTemplateDefine.GetMainFrameName(name)));
        return this;
    }

    /// <summary>The design's hull, to be shown.</summary>
    public DataPart? CreateMainFrameData() => dataPartMainframe ??= CustomUnitTemplateDefine.CreateMainFrameData(name);

    /// <summary>
    /// Only the name goes over. The copy holds no built ship, so rolling it back takes nothing out.
    /// </summary>
    public override IReward Copy() => new RewardCustomUnit(name);

    public override void AS_ApplyAdd(Json req)
    {
        dataCustomUnitApply = CustomUnitTemplateDefine.CreateUnit(name, out var parts);
        dataPartsApply = parts ?? [];
        // No ship could be built for this name: nothing is added, and the name is reported as
        // unsupported by this client version.
        if (dataCustomUnitApply is null)
        {
            GameClient.SetClientVersionNoSupport(name);
            return;
        }
        QXWorldData.customUnits.AS_Add(dataCustomUnitApply, req);
        QXWorldData.parts.AS_Add(dataPartsApply, false, req);
        QXWorldData.player.sourceList?.ReloadCustomUnits();
    }

    public override void ASRollback()
    {
        dataPartsApply.ForEach(QXWorldData.parts.ASRollback_Add);
        if (dataCustomUnitApply is not null) QXWorldData.customUnits.ASRollback_Add(dataCustomUnitApply);
        QXWorldData.player.sourceList?.ReloadCustomUnits();
    }
}
