namespace Game;

/// <summary>Stand-in: an entry of the catalogue of units; for now only the texts of hulls.</summary>
[OpenToRules("A ship that is a reward is described as the catalogue describes it")]
public class QX2GenericSource
{
    public static string AssembleUnitSubMark(string mfName) =>
        KestLocalization.GetEmptyIfNull(KestLocalization.Core, "MainFrameSubMark", mfName);

    public static string AssembleUnitSubMarkTextDesc(string mfName) =>
        AssembleUnitSubMark(mfName) is { Length: > 0 } mark ? KestLocalization.FormatType("Default", "DefinitionHelpTextFormat", mark) : "";

    /// <summary>What a hull is good for, below its mark if it has one.</summary>
    public static string AssembleUnitDesc(string mfName) => (AssembleUnitSubMarkTextDesc(mfName) is { Length: > 0 } mark ? $"{mark}\n" : "")
        + KestLocalization.GetEmptyIfNull(KestLocalization.Core, "MainFrameDesc", mfName);
}
