namespace Game;

/// <summary>The kind of an entry, and that it is locked if it is.</summary>
public class QX2GenericInfo_Name2Text : SourceText
{
    protected override string TextOf(QX2GenericSource source) =>
        source.unitTypeNameText + (source.isInFleet ? "" : $"<color=#808080ff>({KestLocalization.GetUI("Locked")})</color>");
}
