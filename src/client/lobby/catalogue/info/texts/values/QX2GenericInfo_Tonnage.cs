namespace Game;

/// <summary>The weight of a ship built from parts, where a fleet has a limit to it.</summary>
public class QX2GenericInfo_Tonnage : SourceText
{
    /// <summary>The weight follows its name.</summary>
    [Authored] public bool showAddInfo;

    protected override string TextOf(QX2GenericSource source)
    {
        if (!source.isAssembled || !QXFleetUseEditorUIEvent.IsShowTonnage()) return "";
        return showAddInfo ? $"{KestLocalization.Get("Tonnage")} {source.tonnage}" : $"{source.tonnage}";
    }
}
