/*
 * Builds parts that belong to no unit, and merges characteristics from players, creators and part
 * sets into a part's charList. A shown part is loaded, parked under a shared root, told by
 * broadcast to work out its attributes, and then has its grants calculated;
 * RecalcSinglePartForShow repeats the last steps on an existing part. The Apply methods filter
 * outside characteristics before charList takes them, so they must run after the list has been
 * built.
 */
namespace Game;

/// <content>Parts without a unit, for screens, and characteristics that come from outside the part.</content>
public partial class Part
{
    /// <summary>Where no camera sees them.</summary>
    private static readonly Vector3 aside = new(10000, 10000);

    /// <summary>
    /// Shared by all shown parts and created on first use, or again when it compares equal to null.
    /// </summary>
    private static SceneObject? __partRoot;

    /// <summary>None when its model is missing.</summary>
    public static Part? CreateSinglePartForShow(DataPart partData)
    {
        Part part;
        if (PartDefine.GetType(partData.name) is PartType.MainFrame or PartType.Weapon)
        {
            // Leaves before anything is instantiated, so a failure has nothing to clean up.
            if (LoadModel(partData.name, PartDefine.GetModelRefName(partData.name), out _) is not { } template) return null;
            part = SceneObject.Instantiate(template).GetOrAdd<Part>();
        }
        else
        {
            part = new SceneObject(partData.name).Add<Part>();
        }
        part.Load(partData);
        part.unit = null;
        if (__partRoot == null) __partRoot = new SceneObject("Parts");
        part.sceneObject.SetParent(__partRoot);
        part.sceneObject.position = aside;
        part.sceneObject.Broadcast("MC_CalAttributeAtPart");
        part.CalcGrants();
        return part;
    }

    /// <summary>
    /// Reload rebuilds the lists only after a star change, while the broadcast and CalcGrants run
    /// each time.
    /// </summary>
    public void RecalcSinglePartForShow()
    {
        sceneObject.Broadcast("MC_CalAttributeAtPart");
        Reload();
        CalcGrants();
    }

    private void CalcGrants()
    {
        skillInfoList.LoadChar(this);
        ApplyCommonChar();
    }

    /// <summary>
    /// Assigns instead of adding, so repeated calls don't stack: levelBase 10 with a gain of 2
    /// gives level 12 each time. Call it again when charList has changed.
    /// </summary>
    public void ApplyCommonChar() => levelAdd = charList.GetCharGainInt(CharType.CommonLevelAdd);

    /// <summary>Takes over what its player gives to all units.</summary>
    public void ApplyGlobalChar()
    {
        // The part must already have a unit, as its player is read without a null check.
        foreach (var c in unit!.player.globalChars.commonChars)
            if (CharAppliable.ApplyCheck(this, c.type, c.target)) charList.ApplyFromOther(c);
    }

    /// <summary>Applies to a simple unit what is meant for its class and its name, and what others give to it.</summary>
    public void ApplyGlobalCharSimpleUnit(Unit unit, Unit? creator, bool additionalUseCreatorDriver)
    {
        var player = unit.player.globalChars;
        Take(unit, player.commonChars);
        Take(unit, player.GetDefenceTypeChars(unit.defenceType));
        Take(unit, player.FindNameMatchChars(unit.unitName));
        Take(unit, player.FindUnitNameChars(unit.unitName));
        // The creator's names count only with the flag, but what the creator itself gives is taken
        // below without it.
        if (creator != null && additionalUseCreatorDriver)
        {
            Take(unit, player.FindNameMatchChars(creator.unitName));
            Take(unit, player.FindUnitNameChars(creator.unitName));
        }
        if (creator != null && creator.c4uInfoCreate is { } created) Take(unit, created.charList);
        // Outside battle the characteristics in c4uAll are left out.
        if (!Common.isInBattle) return;
        foreach (var all in player.c4uAll) Take(unit, all.charList);
    }

    /// <summary>
    /// Tests the unit and the type only, whereas ApplyGlobalChar also checks the target.
    /// </summary>
    private void Take(Unit unit, List<Characteristic> chars)
    {
        foreach (var c in chars)
            if (CharAppliable.ApplyCheckSimpleUnit(unit, c.type)) charList.ApplyFromOther(c);
    }

    /// <summary>Counts it for its part set.</summary>
    public void CalcPartSetChar(PartSetCharList list)
    {
        if (partSetName != "") list.Add(partSetName, dataPart!.name, quality, dataPart.star);
    }

    /// <summary>
    /// The list must have been filled through CalcPartSetChar first. A part gets the own effects of
    /// just its set, but the global effects of every set in the list, even when it has no set.
    /// </summary>
    public void ApplyPartSetChar(PartSetCharList list)
    {
        if (partSetName != "") list.Get(partSetName)?.LoadSelf(this, charList);
        foreach (var set in list.list) set.LoadGlobal(this, charList);
    }
}
