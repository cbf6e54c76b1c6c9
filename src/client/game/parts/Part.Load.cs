/*
 * Fills a part from its record and from the definition found by the record's name. Load copies the
 * record's fields, then settles type, implementation, power cost and finally the skills and
 * characteristics, each step using what the earlier ones set. A later change of star only marks
 * the part through _starDirty, and Reload then rebuilds the grants. LoadSimpleUnit and InitEmpty
 * fill the same fields without a record.
 */
namespace Game;

/// <content>Fills a part from its record and its definition.</content>
public partial class Part
{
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
        // For other qualities partSetName keeps its value, and an empty one keeps the part out of
        // set counting.
        if (PartQuality.IsSetQuality(quality)) partSetName = PartDefine.GetPartSetName(name);
        PartDefine.GetPartTypeInfo(name, out partType, out partSub);
        sceneObject.tag = nameof(Part);
        AddImplementation();
        // The base must be set before _CalcPowerCost, which scales it by level and star: at level
        // 1 and star 0 the growth is 0, so the cost equals the base.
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
        // The default arm keeps the implementation that is already there, so a type without one of
        // its own leaves partImp unchanged.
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
        // Clearing the mark first makes a second Reload do nothing until SetStar marks the part
        // again.
        _starDirty = false;
        skillInfoList.Clear();
        // The list is replaced rather than emptied, so a reference taken before this call no
        // longer points to the part's characteristics.
        charList = new CharacteristicsList(this);
        if (PartDefine.GetItem(name) is { } define)
        {
            // Both tests read the record, not the part's own fields, so the record must hold the
            // new star before Reload. Quality 4 with star 4 gives only the quality lists, quality
            // 3 with star 5 only the star lists.
            var hasQuality = dataPart!.quality > 3;
            var hasStars = dataPart is { quality: > 0, star: > 4 };
            skillInfoList.LoadXml_Fix(define.nodeFixSkillList, this);
            if (hasQuality) skillInfoList.LoadXml_Quality(define.nodeQualitySkillList, dataPart, this);
            if (hasStars) skillInfoList.LoadXml_StarUpUnlock(define.nodeStarUpUnlockSkillList, this);
            charList.LoadXml_Fix(define.nodeFixCharList, this);
            if (hasQuality) charList.LoadXml_Quality(define.nodeQualityCharList, dataPart, this);
            if (hasStars) charList.LoadXml_StarUpUnlock(define.nodeStarUpUnlockCharList, this);
        }
        // Affixes come from the record, so they load even when the name has no definition.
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
        // charList starts as null, so even a placeholder needs a list before anything asks it for
        // gains.
        charList = new CharacteristicsList(this);
    }
}
