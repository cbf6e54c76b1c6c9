using System.Xml.Serialization;

namespace Game;

/// <summary>One recipe of a forge: what goes in and what comes out.</summary>
[XmlType("Forge")]
public class InfoForgeFormula : InfoOffer
{
    [XmlAttribute] public bool openAlways, hideWhenLimited;

    /// <summary>The seconds that one making takes.</summary>
    [XmlAttribute] public float createWaitTime = 1.25f;

    /// <summary>How many can be made at once; -1 for one at a time.</summary>
    [XmlAttribute] public int batch = -1;

    /// <summary>The script that counts how often it was used.</summary>
    [XmlElement("Controller")] public InfoControllerParam? infoController;

    [XmlElement("Reward")] public InfoReward[] rewards = [];
    [XmlElement("Consume")] public InfoConsume[] consumes = [];

    /// <summary>For the scripts: the forge that it was loaded for.</summary>
    [XmlIgnore] public string forgeMainTypeName = "";

    /// <summary>The recipes that the scripts have registered.</summary>
    public static InfoForgeFormulaList? normalList { get; set; }

    public void SetReward(InfoReward info) => rewards = [info];

    protected override void Read(Json data)
    {
        var newRewards = ReadRewards(data);
        consumes = [.. ArrayOf(data, "consumes").Select(cost => new InfoConsume(cost))];
        rewards = newRewards;
        createWaitTime = PositiveOr(data, "createWaitTime", createWaitTime);
        infoController = Controller(data, "recordController") ?? infoController;
    }
}

/// <summary>The recipes of one forge.</summary>
[XmlRoot("ForgetList")]
public class InfoForgeFormulaList : List<InfoForgeFormula>
{
    [XmlIgnore] public string typeName = "";

    public int GetCount() => Count;
}
