namespace Game;

/// <summary>The experience of the base, and what its next level takes.</summary>
public class QX2GenericInfo_BaseExpText : SourceText
{
    protected override string TextOf(QX2GenericSource source) => source.type == GenericType.Base
        ? Labeled(KestLocalization.Get("BaseExperience"), source.player.playerBase!.GetExpLevelUpText())
        : "";
}
