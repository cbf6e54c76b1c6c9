/*
 * Tests the catalogue's list of entries below the level of windows: what it contains, how each
 * kind of entry answers, how entries sort, and how designs are built and shown. Start loads a
 * prepared save and enters the lobby scene, after which the tests call the list directly. Models
 * are built over several frames, so tests that need them either wait or ask for their creation.
 */
namespace ClientTests;

public class CatalogueTests
{
    private static QX2GenericSourceMainPlayerList catalogue => Admiral.catalogue;

    private static void Start(Action<Json>? prepare = null)
    {
        // Must come before InitScene, which relies on a started game; without an argument the save
        // is Admiral's.
        TestGame.Start(prepare: prepare ?? Admiral.Prepare);
        Common.InitScene(GameState.Lobby, "");
    }

    [Fact]
    public void AllThatCanBeResearchedIsListedAndBuiltAheadOverSeveralFrames()
    {
        Start();
        // Compares order as well as content, so the list must follow the research table.
        Assert.Equal(InfoGenericUnitResearch.researchDict.Keys, catalogue.allGeneric.Select(entry => entry.name));
        var wait = new LoginTaskAsyncResultWait();
        catalogue.Start(wait, "");
        // The count is known as soon as Start returns, while the work itself still needs frames.
        Assert.Equal(3, wait.completeCount);
        Finger.WaitUntil(() => wait.isComplete);
        Assert.Equal((true, 1), (wait.isOK, wait.progress));
        Assert.NotEmpty(catalogue.customUnits);
        Assert.All(catalogue.customUnits, entry => Assert.True(entry.isUnitCreated));
    }

    [Fact]
    public void EachKindAnswersForItself()
    {
        Start();
        var home = catalogue.GetBase()!;
        var skill = catalogue.GetSkillInUse()!;
        var locked = catalogue.GetUnitSource("Human_Flamer")!;
        // The base has no blueprints and says so with -1, which differs from owning zero.
        Assert.Equal((true, 12, 1500, -1), (home.isUse, home.level, home.GetLevelUpMoneyCost(4), home.blueprintCount));
        Assert.Equal((null, DefenceType.Building, 1), (skill.unit, skill.unitType, skill.level));
        // A locked ship has level 0 but still offers a base level of 1, and its unit is the basic
        // one, so it can be described before it is unlocked.
        Assert.Equal((0, 1, "", 40), (locked.level, locked.levelBase, locked.levelWithAddInfo, locked.blueprintCount));
        Assert.Same(locked.unitBasic, locked.unit);

        var computer = new PlayerData();
        computer.LoadDefaultComputer(1, 2);
        computer.LoadSourceList();
        // Patrol is created after the source list is loaded, and the lookup must still find it.
        computer.prefabUnits!.GetOrCreate(computer, "Patrol", 3, 0);
        var patrol = computer.sourceList!.GetPrefabUnitSource("Patrol")!;
        Assert.Equal((false, 0, true, true), (patrol.isInFleet, patrol.level, patrol.score > 0, patrol.unit is PrefabUnit));
        // Nobody created this one, so it has no unit and reports an error, yet its generic name is
        // known.
        var unmade = computer.sourceList.GetPrefabUnitSource("Human_Mini")!;
        Assert.Equal((null, true, "MF_Mini"), (unmade.unit, unmade.error, unmade.genericName));
    }

    [Fact]
    public void ListsBeginWithTheFleetAndEndWithWhatIsFarFromUnlocked()
    {
        Start();
        string[] order = ["Human_Cruiser", "Human_Medic", "Human_Shootgun", Admiral.ready, "Human_Flamer", "Human_Flash"];
        // Reversed first, so the expected order can't be left over from the input. Among the
        // locked ships, the one with 120 of 100 blueprints precedes the one with 40.
        var entries = order.Reverse().Select(name => catalogue.GetUnitSource(name)!).ToList();
        entries.Sort(QX2GenericSource.SortOp);
        Assert.Equal(order, entries.Select(entry => entry.name));
    }

    [Fact]
    public void OneModelIsOnShowAndAskingForItAgainParksIt()
    {
        Start();
        var stage = new SceneObject("Stage");
        catalogue.ShowCustomUnit(1, stage);
        catalogue.ShowCustomUnit(2, stage);
        // Showing the second design takes the first off the stage.
        Assert.Same(catalogue.GetCustomUnit(2)!.sceneObject, Assert.Single(stage.children));
        Finger.Run(0.1f);
        // Only the model on show may have its main flame playing.
        Assert.Equal([false, true], catalogue.customUnits.Select(entry => entry.unit!.mainFrame!.flameCtrl.inPlay[FlameCtrl.MAIN] > 0));
        catalogue.ShowCustomUnit(2, stage);
        Assert.Empty(stage.children);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APartInTwoShipsStaysInTheFirst(bool hasModels)
    {
        Start(role =>
        {
            Admiral.Prepare(role);
            Admiral.AddDesign(role, 3, "Frame", "Twin");
        });
        var (first, twin) = (QXWorldData.customUnits.Get(1)!, QXWorldData.customUnits.Get(3)!);
        var count = first.slots.Count;
        // The twin's slot gets the very part id that the first design already uses.
        twin.slots.Add(new DataAssembleUnit.SSlot { name = first.slots[0].name, id = first.slots[0].id });
        // With models built, the check goes through the source entries, otherwise through the
        // plain data; the logged word tells which path ran.
        if (hasModels) catalogue.CustomUnitCreate();

        Assert.True(catalogue.CheckSlotSamePart());
        TestLog.Expect($"same part in slot found({(hasModels ? "source" : "data")}),partId={first.slots[0].id}");
        // The first design keeps its slots, and the twin has none left with a part in it. The
        // second check returns false, so the repair is complete after one pass.
        Assert.Equal((count, 0), (first.slots.Count, twin.slots.Count(slot => slot.id > 0)));
        Assert.False(catalogue.CheckSlotSamePart());
    }
}
