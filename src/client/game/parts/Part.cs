using System.Xml;

namespace Game;

/// <summary>One part in the tree of a unit: its identity, its growth, and the implementation that gives it its behaviour.</summary>
public partial class Part : Component, ICharProvider, IPartProperty
{
    /// <summary>The slot that it is plugged into.</summary>
    public Slot? slotPlug;

    /// <summary>The owner of the tree; none for a part that is only shown.</summary>
    public AssembleUnit? unit;

    /// <summary>The number of its record in the player's data.</summary>
    public new int id;

    public PartType partType;
    public PartSub partSub;
    public int levelBase;

    /// <summary>Levels that characteristics add.</summary>
    public int levelAdd;

    public int quality;
    public int ilvl;
    public int potential;
    public int powerCost;
    public int powerCostBase;
    public int star;
    public DataPart? dataPart;
    public string partSetName = "";
    public CharacteristicsList charList = null!;
    public readonly SkillInfoList skillInfoList = new();
    public PartImp? partImp;
    public Model? model;
    public string category = "";
    public bool _starDirty;

    public int level => levelBase + levelAdd;
    public string partTypeStr => partType.ToString();
    public bool isPlugIn => slotPlug != null;
    public bool isAssembled => partType == PartType.MainFrame || isPlugIn;
    public bool isAssembledOnUnit => isAssembled && unit != null;
    public bool couldRemove => true;
    public float genericLevel => ConfigPartGrowth.GetGenericLevel(level, star, GetQuality());

    int IPartProperty.star => star;
    int IPartProperty.quality => GetQuality();
    Part IPartProperty.part => this;
    CharacteristicsList IPartProperty.charList => charList;

    public virtual int GetLevel() => level;
    public virtual int GetStar() => star;
    public virtual int GetPotential() => potential;
    public virtual string GetCharProviderName() => KestLocalization.GetCore(partTypeStr, name);
    public virtual int GetQuality() => dataPart?.quality ?? 0;

    /// <summary>Where it points in the world, as long as it is scaled.</summary>
    public Vector3 GetDirVector() => sceneObject.Direction(new Vector3(0, 1));

    // Scripts may ask and tell how a part is turned in its slot, but no part can be.
    public float GetOrignRotateInGame() => 0;
    public float GetCurRotateInGame() => 0;
    public void SetCurRotateInGame(float newAngle) { }
    public void RotateWithDoc(float deltaAngle) { }

    public static PartType ToType(string name) => Enum.Parse<PartType>(name);

    public static int CalcPowerCost(int costBase, int level, int star)
    {
        var growth = ConfigPartGrowth.powerCostLevelUpAddRate * (level - 1) + ConfigPartGrowth.powerCostStarUpAddRate * star;
        return costBase + Numbers.Truncate(growth * costBase);
    }

    public void _CalcPowerCost() => powerCost = CalcPowerCost(powerCostBase, levelBase, star);

    /// <summary>Does nothing when that would pass the highest level.</summary>
    public void LevelUp(int count)
    {
        if (levelBase + count <= ConfigCommon._.PartMaxLevel) SetLevel(levelBase + count);
    }

    public void SetLevel(int level)
    {
        levelBase = level;
        _CalcPowerCost();
    }

    public void StarUp(int count) => SetStar(star + count);

    /// <summary>Stars unlock skills and characteristics, which the next <see cref="Reload"/> loads.</summary>
    public void SetStar(int star)
    {
        this.star = star;
        _starDirty = true;
        _CalcPowerCost();
    }

    /// <summary>Takes over the affixes and the quality that a recast has given to its record.</summary>
    public void TakeRecast()
    {
        quality = dataPart!.quality;
        LoadGrants();
    }

    /// <param name="level">With the star, what its power cost is worked out for; -1 for its own.</param>
    public static bool InstallCheck(DataPart partData, CustomUnit unit, int powerCostUseAdd, int level, int star)
    {
        var cost = level >= 1 && star >= 0 ? partData.GetPowerCost(level, star) : partData.powerCost;
        if (cost > 0 && powerCostUseAdd + cost + unit.curPowerUsed > unit.powerSupply) return false;
        return partData.level <= QXWorldData.player.playerBase!.level
            && !HasSecond(unit, partData, PartQuality.Artifact7) && InstallCheck_WhenInit(partData, unit);
    }

    /// <summary>What is tested again when a saved unit is opened.</summary>
    public static bool InstallCheck_WhenInit(DataPart partData, CustomUnit unit) =>
        !HasSecond(unit, partData, PartQuality.Unique9)
        && PartDefine.GetItem(partData.name)?.limitMainFrame?.Contains(unit.mainFrame!.name) != false;

    /// <summary>Whether the unit already bears another part of this name, for qualities that allow only one.</summary>
    private static bool HasSecond(CustomUnit unit, DataPart partData, int quality) => partData.quality == quality
        && Array.Exists(unit.allParts, part => part.quality == quality && part.id != partData.id && part.name == partData.name);

    /// <summary>Builds a part and, for a root, the parts in its slots; what fails marks the unit and is left out.</summary>
    public static SceneObject? CreatePart(int id, List<DataAssembleUnit.SSlot>? childSlots, Slot? slot, AssembleUnit unit)
    {
        if (FindRecord(id, slot, unit) is not { } record) return null;
        if (MakeObject(record, unit) is not { } part)
        {
            unit.partError = true;
            return null;
        }
        part.Load(record);
        part.unit = unit;
        part.sceneObject.layer = unit.sceneObject.layer;
        if (unit.unitHideFlag == UnitHideFlag.Hide)
            foreach (var child in part.sceneObject.children) child.layer = LayerManager.HIDDEN_LAYER;
        if (slot != null) part.PlugIn(slot);
        foreach (var entry in childSlots ?? []) part.Fill(entry, unit);
        return part.sceneObject;
    }

    private static DataPart? FindRecord(int id, Slot? slot, AssembleUnit unit)
    {
        if (id == 0)
        {
            KestLog.Error("CreatePart: id is 0");
            return null;
        }
        var record = unit.dataAssembleUnit!.parts.Get(id);
        if (record is null) KestLog.Error($"Get part from data fail,id={id},unitName={unit.name}");
        else if (Fits(record, slot, unit)) return record;
        unit.partError = true;
        return null;
    }

    /// <summary>Logs why a part can't be built into its slot.</summary>
    private static bool Fits(DataPart record, Slot? slot, AssembleUnit unit)
    {
        if (slot != null && slot.slotEnable != PartDefine.GetSub(record.name))
        {
            KestLog.Error($" part sub is not match with slot enable ,id={record.id},unitName={unit.name},part={record.name}");
            return false;
        }
        var isKnown = PartDefine.GetType(record.name) != PartType.Error;
        if (!isKnown) KestLog.Info($" partType is error, maybe client is out of date ,id={record.id}");
        return isKnown;
    }

    /// <summary>Hulls and weapons have a model; none when that is missing.</summary>
    private static Part? MakeObject(DataPart record, AssembleUnit unit)
    {
        if (PartDefine.GetType(record.name) is not (PartType.MainFrame or PartType.Weapon)) return new SceneObject(record.name).Add<Part>();
        PartDefine.GetModelRef(record.name, out var modelRef, out var scale, out var color);
        if (LoadModel(record.name, modelRef, out var infoModel) is not { } template) return null;
        var model = SceneObject.Instantiate(template).GetOrAdd<Model>();
        model.New(infoModel, null, color.a > 0 ? color : Common.factions[unit.faction].mainColor, unit.faction, scale, "");
        var part = model.sceneObject.GetOrAdd<Part>();
        part.model = model;
        return part;
    }

    /// <summary>Plugs a part of the design into its slot, if there is such a slot and it is open.</summary>
    private void Fill(DataAssembleUnit.SSlot entry, AssembleUnit unit)
    {
        if (entry.id <= 0 || entry.name == "" || sceneObject.Find(entry.name)?.Get<Slot>() is not { } slot) return;
        var isOpen = partType == PartType.MainFrame ? slot.IsUnlock(dataPart!.star, dataPart.level) : slot.IsUnlock(0, 0);
        if (isOpen) CreatePart(entry.id, null, slot, unit);
    }

    /// <summary>The template of a part's model.</summary>
    public static SceneObject? LoadModel(string partName, string modelRef, out InfoModel? infoModel)
    {
        infoModel = null;
        if (modelRef == "")
        {
            KestLog.Info($"Part.LoadModel: part({partName})'s modelRef is missing");
            return null;
        }
        infoModel = InfoModel.GetIfHas(modelRef);
        var template = infoModel is null ? InfoModel.LoadModelType(modelRef) : infoModel.infoBasic.prefabType;
        if (template == null) KestLog.Info($"Part.LoadModel: part({partName})'s model is not found : {modelRef}");
        return template;
    }

    public void Load(DataPart partData)
    {
        dataPart = partData;
        id = partData.id;
        ilvl = partData.ilvl;
        potential = partData.potential;
        name = partData.name;
        levelBase = partData.level;
        star = partData.star;
        quality = partData.quality;
        if (PartQuality.IsSetQuality(quality)) partSetName = PartDefine.GetPartSetName(name);
        PartDefine.GetPartTypeInfo(name, out partType, out partSub);
        sceneObject.tag = nameof(Part);
        AddImplementation();
        powerCostBase = PartDefine.GetPowerCost(name);
        _CalcPowerCost();
        LoadGrants();
    }

    /// <summary>Loads skills and characteristics again when its star has changed.</summary>
    public void Reload()
    {
        if (_starDirty) LoadGrants();
    }

    private void AddImplementation()
    {
        partImp = partType switch
        {
            PartType.MainFrame => sceneObject.GetOrAdd<MainFrame>(),
            PartType.Weapon => AddWeapon(KestXmlUtils.ReadAttrStr(PartDefine.GetInfo(name), "class", "")),
            PartType.ShieldGen => sceneObject.Add<ShieldGen>(),
            PartType.Armor => sceneObject.Add<Armor>(),
            PartType.Module => sceneObject.Add<Module>(),
            _ => partImp,
        };
    }

    private PartImp? AddWeapon(string className)
    {
        if (className == "") return partImp;
        var weapon = Weapon.Create(sceneObject, className);
        // Which characteristics it can bear depends on how it fires.
        weapon.LoadWeaponInfo();
        weapon.cooldown = KestXmlUtils.ReadAttrFloat(PartDefine.GetInfoAttrBase(name), "cooldown", 0);
        return weapon;
    }

    /// <summary>Skills first, as characteristics ask for them.</summary>
    private void LoadGrants()
    {
        _starDirty = false;
        skillInfoList.Clear();
        charList = new CharacteristicsList(this);
        if (PartDefine.GetItem(name) is { } define)
        {
            var hasQuality = dataPart!.quality > 3;
            var hasStars = dataPart is { quality: > 0, star: > 4 };
            skillInfoList.LoadXml_Fix(define.nodeFixSkillList, this);
            if (hasQuality) skillInfoList.LoadXml_Quality(define.nodeQualitySkillList, dataPart, this);
            if (hasStars) skillInfoList.LoadXml_StarUpUnlock(define.nodeStarUpUnlockSkillList, this);
            charList.LoadXml_Fix(define.nodeFixCharList, this);
            if (hasQuality) charList.LoadXml_Quality(define.nodeQualityCharList, dataPart, this);
            if (hasStars) charList.LoadXml_StarUpUnlock(define.nodeStarUpUnlockCharList, this);
        }
        skillInfoList.Load_Affix(dataPart!, this);
        charList.Load_Affix(dataPart!, this);
    }

    /// <summary>Makes the part stand for a whole simple unit.</summary>
    public void LoadSimpleUnit(string unitName, int levelInput, int starInput)
    {
        levelBase = levelInput;
        star = starInput;
        partType = PartType.SimpleUnit;
        partImp = null;
        ilvl = 0;
        potential = 0;
        powerCost = 0;
        powerCostBase = 0;
        skillInfoList.Clear();
        skillInfoList.LoadXml_Fix(SimpleUnitDefine.GetFixSkillListNode(unitName), this);
        charList = new CharacteristicsList(this);
        charList.LoadXml_FixSimple(SimpleUnitDefine.GetFixCharListNode(unitName), this);
    }

    /// <summary>A placeholder without values.</summary>
    public void InitEmpty()
    {
        partType = PartType.Error;
        levelBase = 1;
        star = 0;
        charList = new CharacteristicsList(this);
    }

    /// <summary>What is plugged into its own slots, in their order.</summary>
    private IEnumerable<Part> pluggedParts => slots.Select(slot => slot.partPlugin).Where(part => part != null)!;

    private IEnumerable<Slot> slots =>
        sceneObject.children.Where(child => child.tag == "Slot").Select(child => child.Get<Slot>()).OfType<Slot>();

    /// <summary>The part whose slot it is plugged into.</summary>
    private Part? owner => slotPlug == null ? null : OwnerOf(slotPlug);

    private static Part? OwnerOf(Slot slot) => slot.sceneObject.parent.Living()?.Get<Part>();

    public void PlugIn(Slot slot)
    {
        slotPlug = slot;
        if (unit == null && OwnerOf(slot) is { } above) unit = above.unit;
        slot.partPlugin = this;
        sceneObject.SetParent(slot.sceneObject, keepWorld: false);
        sceneObject.localPosition = default;
        sceneObject.localScale = Vector3.one;
        var heading = unit == null ? 0 : unit.sceneObject.angle;
        sceneObject.angles = new Vector3(0, 0, partType == PartType.Weapon ? heading + slot.rotate : 0);
    }

    /// <summary>The root of a unit stays where it is.</summary>
    public void PlugOut()
    {
        if (unit != null && unit.rootPart == this) return;
        sceneObject.SetParent(null);
        if (slotPlug != null) slotPlug.partPlugin = null;
        slotPlug = null;
        unit = null;
    }

    public bool HasChildPart() => pluggedParts.Any();
    public bool HasChild(Part part) => pluggedParts.Any(child => child == part || child.HasChild(part));
    public int GetPowerCostAll() => powerCost + pluggedParts.Sum(child => child.GetPowerCostAll());

    public void SetUnit(AssembleUnit? u)
    {
        unit = u;
        foreach (var child in pluggedParts) child.SetUnit(u);
    }

    public Part GetTop() => owner.Living() is { } above ? above.GetTop() : this;

    /// <summary>Whether some part above it is a base.</summary>
    public bool IsOnBase() => owner.Living() is { } above && (above.partType == PartType.Base || above.IsOnBase());

    /// <summary>
    /// Writes what is in the slots of this root part into the design. A part can't be in two slots: the second is removed.
    /// </summary>
    public void SaveSlots(DataAssembleUnit data)
    {
        data.rootId = id;
        data.slots.Clear();
        var seen = new HashSet<int>();
        foreach (var part in pluggedParts.ToArray())
        {
            if (seen.Add(part.id))
            {
                data.slots.Add(new DataAssembleUnit.SSlot { name = part.slotPlug!.name, id = part.id });
                continue;
            }
            KestLog.Error($"RootPart.SaveSlots: save id part found, remove it. rootId={id},partId={part.id}");
            part.PlugOut();
            Destroy(part.sceneObject);
        }
    }

    /// <summary>Writes the tree as nested "Slot" elements.</summary>
    public void SaveSlotXml(XmlDocument doc, XmlElement slotNode)
    {
        slotNode.SetAttribute("id", Numbers.Text(id));
        if (slotPlug != null && (unit == null || unit.rootPart != this)) slotNode.SetAttribute("slotName", slotPlug.name);
        foreach (var part in pluggedParts) part.SaveSlotXml(doc, (XmlElement)slotNode.AppendChild(doc.CreateElement("Slot"))!);
    }
}
