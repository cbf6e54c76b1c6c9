/*
 * Tests the small widgets that write one fact about a catalogue entry into a text or picture. Each
 * test opens the lobby for real data, puts widgets on bare scene objects, and sends an entry or
 * unit to them through InfoWidget.Show or MC_Show. One test covers chosen texts exactly, another
 * runs all concrete widgets against many entries, and the rest follow the animated level label and
 * the stat point button.
 */
namespace ClientTests;

public class InfoWidgetTests
{
    private const string owned = "Human_Cruiser";
    private const string locked = "Human_Flamer";

    /// <summary>
    /// Reads the live catalogue, so it works only after Lobby.Open. The empty name gives the shared
    /// EMPTY entry and Design gives the first custom unit.
    /// </summary>
    private static QX2GenericSource Entry(string name) => name switch
    {
        "" => QX2GenericSource.EMPTY,
        "Design" => Admiral.catalogue.customUnits[0],
        _ => Admiral.catalogue.GetGenericUnit(name)!,
    };

    [Fact]
    public void TextsFollowTheKindAndStateOfTheirEntry()
    {
        Lobby.Open(prepare: Admiral.Prepare);
        (Type widget, string entry, string text)[] cases =
        [
            (typeof(QX2GenericInfo_LevelText), owned, "Level 1"),
            (typeof(QX2GenericInfo_LevelText), locked, "1"),
            (typeof(QX2GenericInfo_Name2Text), locked, "Torch<color=#808080ff>(Locked)</color>"),
            (typeof(QX2GenericInfo_Blueprint), locked, "Blueprint <color=#FF0000FF>40/100</color>"),
            (typeof(QX2GenericInfo_Blueprint), Admiral.ready, "Blueprint <color=#00FF00FF>120/100</color>"),
            (typeof(QX2GenericInfo_ScoreText), "Design", $"Score {Entry("Design").score}"),
            (typeof(QX2GenericInfo_ScoreText), "BaseBigBomb", ""),
            (typeof(QX2GenericInfo_BuildPointText), owned, "Build points 2"),
            (typeof(QX2GenericInfo_BuildPointText), "Human_Boss1", ""),
            (typeof(QX2GenericInfo_SkillPointText), "Human_Boss1", "Skill points 15"),
            (typeof(QX2GenericInfo_Tonnage), "Design", ""),
            (typeof(QX2GenericInfo_BaseSkillCooldownText), owned, "old"),
            (typeof(QX2GenericInfo_NameText), "", ""),
        ];
        foreach (var (widget, entry, expected) in cases)
        {
            var text = new SceneObject().Add<Text>();
            // A known old text separates a widget that writes an empty string from one that writes
            // nothing.
            text.text = "old";
            ((InfoText)text.sceneObject.Add(widget)).showLabel = true;
            InfoWidget.Show(text.sceneObject, Entry(entry));
            // Widget and entry are equal on both sides and are there only so that a failure names
            // its case.
            Assert.Equal((widget.Name, entry, expected), (widget.Name, entry, text.text));
        }
    }

    [Fact]
    [Trait("Category", "GameContent")]
    public void EveryTextAndPictureTakesEveryEntry()
    {
        Lobby.Open(prepare: Admiral.Prepare);
        var card = new SceneObject();
        // Widgets are found by reflection, so a new concrete one is tested without being listed
        // here. It must work with only a text or an image beside it.
        foreach (var widget in typeof(InfoWidget).Assembly.GetTypes().Where(type => !type.IsAbstract))
            if (widget.IsSubclassOf(typeof(InfoText))) new SceneObject(widget.Name, card).Add<InlineText>().sceneObject.Add(widget);
            else if (widget.IsSubclassOf(typeof(InfoPicture))) new SceneObject(widget.Name, card).Add<Image>().sceneObject.Add(widget);

        foreach (var entry in Admiral.catalogue.allGeneric.Concat([Entry(""), Entry("Design"), Admiral.catalogue.GetBase()!]))
        {
            InfoWidget.Show(card, entry);
            // The Unknown icon is the fallback for a missing picture, so seeing it means that some
            // entry has no icon.
            Assert.DoesNotContain(card.GetAllInChildren<Image>(), image => image.sprite == IconCacheManager.CommonIcon("Unknown"));
        }
        // Units can also be shown without a catalogue entry, which takes another overload.
        InfoWidget.Show(card, (AssembleUnit)Entry("Design").unit!);
        Assert.Empty(TestLog.warnings);
    }

    [Fact]
    public void ALevelLabelDucksOnceForEachNewLevel()
    {
        Lobby.Open(prepare: Admiral.Prepare);
        var text = new SceneObject().Add<Text>();
        var widget = text.sceneObject.Add<QX2GenericInfo_LevelTextUpEffect>();
        widget.rtLevelRect = text.uiRect;
        widget.MC_Show(Entry(owned));
        // The new level is not written at once but during the animation, so the label is still
        // empty here.
        Assert.Equal("", text.text);
        Finger.Run(0.3f);
        // Showing the same level again must not start a second animation.
        widget.MC_Show(Entry(owned));
        Assert.Equal(("1", false), (text.text, Tweens.IsPlaying(widget)));
    }

    [Fact]
    public void StatPointsAreSpentUntilNoneIsFree()
    {
        Lobby.Open(prepare: role => role.Field("parts")[0].Set("l", 4));
        var unit = (CustomUnit)Entry("Design").unit!;
        // Taken before the first click, as spending lowers freeLeft; it is the total that the
        // clicks may reach.
        var free = unit.statPointGrowth!.freeLeft;
        var template = SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Catalogue/Value")!);
        // Kept inactive while children and components are added, and activated only when the
        // button and both texts exist.
        template.SetActive(false);
        // The object's name selects the stat: 2 leads to spAdds[2].
        template.name = "2";
        foreach (var child in new[] { "Name", "ValueAdd" }) new SceneObject(child, template).Add<Text>();
        var button = new SceneObject("Button", template).Add<Image>().sceneObject.Add<KestNetButton>();
        template.Add<AssembleUnitInfo_StatPoint>();
        template.SetActive(true);
        InfoWidget.Show(template, unit);

        button.OnClick();
        Assert.Equal(1, unit.dataCustomUnit!.spAdds[2]);
        QXOption.customUnitStatPointAdd10.value = true;
        // With steps of ten, this many clicks is more than enough. The last step takes only what
        // is left, and further clicks change nothing, so the sum ends at exactly free.
        for (var click = 0; click < free; click++) button.OnClick();
        Assert.Equal((free, false), (unit.dataCustomUnit.spAdds[2], button.interactable));
    }
}
