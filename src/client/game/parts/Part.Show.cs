namespace Game;

/// <content>Parts without a unit, for screens.</content>
public partial class Part
{
    /// <summary>Where no camera sees them.</summary>
    private static readonly Vector3 aside = new(10000, 10000);

    private static SceneObject? __partRoot;

    /// <summary>None when its model is missing.</summary>
    public static Part? CreateSinglePartForShow(DataPart partData)
    {
        Part part;
        if (PartDefine.GetType(partData.name) is PartType.MainFrame or PartType.Weapon)
        {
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
}
