namespace Game;

/// <summary>A page that shows the player's catalogue, and leads to the research tree.</summary>
public abstract class CataloguePage : LobbyPagePanel
{
    /// <summary>Makes way for the research tree and the list of pilots.</summary>
    [Authored] public SceneObject panelMain = null!;

    private QX2GenericSourceMainPlayerList? shownCatalogue;

    protected static QX2GenericSourceMainPlayerList catalogue => QXWorldData.player.sourceMainPlayerList!;

    protected override void OnEnable() => shownCatalogue = catalogue;

    // A login in between brings a new catalogue, and the entries on the page are those of the old one.
    protected override void OnStep()
    {
        if (shownCatalogue == catalogue) return;
        shownCatalogue = catalogue;
        QXUIUtils.ClosePopup();
        OnNewCatalogue();
    }

    public override void Hide()
    {
        QXWorldData.fleetInUse.LazyPush();
        base.Hide();
    }

    protected abstract void OnNewCatalogue();

    /// <summary>Whether the base is high enough for research; if not, it says so above an element.</summary>
    protected static bool MayResearch(UIRect element)
    {
        int level = ConfigMisc._.TechOpenLevelCondition;
        if (QXWorldData.playerBase.level >= level) return true;
        QXUIUtils.Refuse(KestLocalization.FormatSceneType("Msg", "OpenLevelConditionRequire", level), element);
        return false;
    }

    protected void OpenResearch() => QXTalentTechPanel.ShowSubWindowSwitchMask(_ => panelMain.SetActive(false), OnResearchClosed);

    protected virtual void OnResearchClosed() => panelMain.SetActive(true);
}
