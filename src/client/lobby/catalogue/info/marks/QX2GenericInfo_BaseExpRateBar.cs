namespace Game;

/// <summary>Fills its image as the base nears its next level.</summary>
public class QX2GenericInfo_BaseExpRateBar : InfoWidget
{
    public void MC_Show(QX2GenericSource source)
    {
        if (source.type == GenericType.Base) sceneObject.Get<Image>()!.fillAmount = QXWorldData.playerBase.GetExpLevelUpRate();
    }
}
