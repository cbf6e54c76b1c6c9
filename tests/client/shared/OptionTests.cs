/*
 * Checks that options are kept in Preferences, that the display level follows the state of the
 * game and the speed of the battle, and that progress is kept apart for each account. The
 * constructor restarts the engine and reads the options, so a test begins with the defaults. The
 * class is itself the observer of the display level and gathers in heard what it is told.
 */
namespace ClientTests;

public class OptionTests : IDisplayEffectLevelChangeObserver
{
    private readonly List<DisplayEffectLevel> heard = [];

    public OptionTests()
    {
        Engine.Restart();
        Common.InitOption();
    }

    void IDisplayEffectLevelChangeObserver.OnLevelChange(DisplayEffectLevel level) => heard.Add(level);

    [Fact]
    public void ChoicesAreStoredUnderTheirNames()
    {
        Assert.Equal((true, 1, false, 1),
            (QXOption.soundEnable.value, QXOption.battleShowPopMode.value, QXSetting.isHard, QXSetting.missionSelect));
        QXSetting.SetHardMode(true);
        // Written past the options, so only a second InitOption can bring these values in.
        Preferences.SetInt("QXOption_genericInfoShowMode", 1);
        Preferences.SetInt("QXOption_autoFleetSlot2", 2);
        Common.InitOption();
        Assert.Equal(1, Preferences.GetInt("QXSetting_isHard", 0));
        Assert.Equal(QX2GenericInfoShowMode.Infor, QXOption.genericInfoShowMode.value);
        // Slot names count from 1, and a stored 2 means off. Slots with nothing stored are on.
        Assert.Equal([true, false, true, true, true], QXOption.autoFleetSlots.Select(slot => slot.value));
    }

    [Theory]
    [InlineData(GameState.Lobby, true, DisplayEffectLevel.High, 60, 2, true)]
    [InlineData(GameState.Battle, false, DisplayEffectLevel.Middle, 60, 1, true)]
    [InlineData(GameState.Battle, true, DisplayEffectLevel.PowerSaving, 20, 0, false)]
    public void TheSpeedOfABattleChoosesWhatIsShown(string state, bool isLaneBattle, DisplayEffectLevel level, int frameRate,
        int hits, bool sound)
    {
        QXOption.displayEffectLevelNormal.value = DisplayEffectLevel.Middle;
        QXOption.displayEffectLevelFastSpeed.value = DisplayEffectLevel.PowerSaving;
        // Speed 1 already counts as fast, but only in a lane battle; the other battle takes the
        // normal level.
        QXOption.battlePlaySpeedBattleQX.value = 1;
        Common.gameState = state;
        SystemOptionHelper.RegisterDisplayEffectLevelChangeObserver(this);
        SystemOptionHelper.ApplyDisplayEffectLevel(isLaneBattle);
        // Applying the same level again must tell observers nothing.
        SystemOptionHelper.ApplyDisplayEffectLevel(isLaneBattle);
        // Registering tells High at once. In the lobby the level stays High, so Distinct leaves
        // one entry.
        Assert.Equal(new[] { DisplayEffectLevel.High, level }.Distinct(), heard);
        Assert.Equal((frameRate, hits, sound),
            (GameWindow.frameRate, DisplayEffectDetailOption.hitEffectCreateLevel, SystemOptionHelper.soundEnable));
    }

    [Fact]
    public void EachAccountRemembersWhatItHasSeen()
    {
        static bool HasSeen(string account)
        {
            KestSavingFile.SetSaveSlot(account);
            QXProgressSetting.Load();
            return QXProgressSetting.instance.endlessDialogShown;
        }

        Assert.False(HasSeen("a"));
        QXProgressSetting.instance.endlessDialogShown = true;
        QXProgressSetting.Save();
        Assert.Equal((false, true), (HasSeen("b"), HasSeen("a")));
        // The slot is still "a" from the last call, so this spoils the file of that account.
        // Loading it must log an error and begin afresh.
        File.WriteAllText($"{KestSavingFile.savePath}/QXProgressSetting.xd", "broken");
        Assert.False(HasSeen("a"));
        TestLog.Expect("QXProgressSetting.xd]Deserialize from file failed");
    }
}
