using System.Xml;

namespace Game;

/// <summary>The units that come with all their parts.</summary>
public static partial class PrefabUnitDefine
{
    private static Dictionary<string, XmlDocument> _dict = [];

    public static bool Init() => Tables.Load("PrefabUnit", () =>
    {
        _dict = Tables.resources.LoadAllXmlDoc($"{Tables.define}/PrefabUnit");
        return true;
    });

    public static string GetMainFrameName(string prefabUnitName)
    {
        if (_dict.TryGetValue(prefabUnitName, out var doc)) return KestXmlUtils.ReadAttrStr(doc.Find("/Unit/Root"), "name", "");
        KestLog.Warning($"PrefabUnitDefine.GetMainFrameName: define is not found: {prefabUnitName}");
        return "";
    }

    public static List<string> GetAllPrefabUnitsName() => [.. _dict.Keys];
}
