using System.Xml.Serialization;

namespace Game;

/// <summary>One sort of reward in a table of random rewards.</summary>
[XmlType("Category")]
public class ConfigRewardRandomCategory : RandomRewardChance
{
    /// <summary>A kind of reward, and after a dot perhaps its name: "Part", "Account.Money".</summary>
    [XmlAttribute] public string category = "";

    /// <summary>How often it drops in a battle at most; below 0 without limit.</summary>
    [XmlAttribute] public int maxDrop = -1;

    /// <summary>A function of the scripts that has to agree.</summary>
    [XmlAttribute] public string limitFunc = "";

    /// <summary>The conditions under which it is drawn: "a,b" for these, "~a" for all others, "*a" for those that contain it.</summary>
    [XmlAttribute] public string limitCondition = "";

    [XmlElement("Item")] public ConfigRewardRandomItem[] items = [];

    public bool CheckCondition(string condition) => limitCondition switch
    {
        "" => true,
        ['~', .. var other] => condition != other,
        ['*', .. var piece] => condition.Contains(piece, StringComparison.Ordinal),
        _ => limitCondition.Split(',').Contains(condition),
    };

    internal bool IsOpen(int MFLevel, int CLevel) =>
        RandomGetUserLimitTypeChecker.Check(limitType) && isAllowed && IsReached(MFLevel, CLevel);

    internal IEnumerable<ConfigRewardRandomItem> OpenItems(int MFLevel, int CLevel) =>
        isAllowed ? items.Where(item => IsWithinLimit(item) && item.Fits(MFLevel, CLevel)) : [];

    /// <summary>The limits of items count only in a category that has a limit itself.</summary>
    private bool IsWithinLimit(ConfigRewardRandomItem item) =>
        limitType == RandomGetUserLimitType.None || RandomGetUserLimitTypeChecker.Check(item.limitType);

    private bool isAllowed => limitFunc == "" || RandomGetUserLimitTypeChecker.CheckFunc(limitFunc);
}
