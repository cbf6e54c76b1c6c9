/*
 * Drives the battle screen with simulated presses, drags and passing time, then compares its
 * buttons, texts and panels with the state of the battle. The constructor starts a manual mission
 * and quiets it, so that what changes afterwards comes from the test. Drag leaves the finger down,
 * and a test ends the gesture with Finger.Up, a lost focus or the end of the battle. Run then lets
 * frames pass, since many results show only after an update. Lanes sums up which ships the player
 * has sent.
 */
namespace ClientTests;

/// <summary>Plays the first mission by mouse, on the screen that players see.</summary>
public class BattleScreenTests
{
    /// <summary>
    /// These three look up the static instances at each use, so they give the objects of the battle
    /// that the constructor has just begun.
    /// </summary>
    private static QX2BattleMain main => QX2BattleMain.instance!;
    private static QX2BattlePlayUI screen => QX2BattlePlayUI.instance!;
    private static QX2PlayerBuilding building => main.player0Building;

    /// <summary>
    /// xUnit creates the class anew for each case, so each one gets a battle of its own.
    /// </summary>
    public BattleScreenTests()
    {
        MissionBattle.Begin(1, auto: false);
        // The black of the start fades.
        Run(0.3f);
        // Only the player's finger counts here.
        building.disableRecover = true;
        // Without points and recovery the enemy cannot pay for ships, and without mission events
        // nothing scripted mixes into the lanes or the quest text.
        main.enemy1Building.disableRecover = true;
        main.enemy1Building.point = 0;
        main.missionEvents.Clear();
    }

    /// <summary>
    /// Time passes in steps of a thirtieth of a second, so 0.1 seconds are about three frames.
    /// </summary>
    private static void Run(float seconds) => Finger.Run(seconds, 1 / 30f);

    /// <summary>
    /// Numbers count from 1 as on the screen, while the array counts from 0: Unit(2) is
    /// buttonUnits[1].
    /// </summary>
    private static SceneObject Unit(int number) => screen.buttonUnits[number - 1].sceneObject;

    /// <summary>Where a point of the field is seen.</summary>
    private static Vector2 Field(float x, float y) => (Vector2)Camera.main!.ToScreen(new Vector3(x, y));

    /// <summary>
    /// Presses the button, holds for the given seconds and moves to the target by way of the
    /// midpoint. The finger is still down at the end, so the caller can look at the state during
    /// the drag and must end it.
    /// </summary>
    private static void Drag(SceneObject button, Vector2 to, float hold = 0)
    {
        Finger.Down(Finger.On(button));
        Run(hold);
        Finger.Move(Vector2.Lerp(Finger.On(button), to, 0.5f));
        Finger.Move(to);
    }

    private static void LoseFocus()
    {
        InputQueue.Add(new InputEvent(InputKind.PointerLost));
        // The event only waits in the queue until a frame handles it.
        Run(0.1f);
    }

    /// <summary>
    /// Counts the ships of player 0 in each lane from left to right: "0 3 0" means three in the
    /// middle lane and none beside it.
    /// </summary>
    private static string Lanes() => string.Join(' ', QXBattle.chlUnits![0].Select(lane => lane.Count));

    [Fact]
    public void HoldingAButtonChoosesMoreShipsAndADragSendsThem()
    {
        // A ship of this button costs 2 points, so the three chosen by holding cost 6 and leave 1
        // of the 7.
        building.point = 7;
        Drag(Unit(2), Field(0, 0), hold: 0.8f);
        var label = screen.buttonUnits[1].textBuildCountOnUnit;
        Assert.Equal(("3", true, 400f),
            (label.text, label.sceneObject.activeInHierarchy, MathF.Round(screen.buttonUnits[1].unitShow.position.y)));
        // While the finger is over x = 0, the middle area alone has its highlight colour.
        Assert.Equal([false, true, false],
            screen.channelAreas.Select(area => area.sceneObject.GetInChildren<SpriteRenderer>()!.color == area.highlight));
        Finger.Up(Field(0, 0));
        Run(0.6f);
        Assert.Equal((1, "0 3 0"), (building.point, Lanes()));
        Assert.DoesNotContain(screen.channelAreas, area => area.sceneObject.activeSelf);
        Assert.False(label.sceneObject.activeInHierarchy);

        // A single ship begins below the finger.
        building.point = 2;
        Drag(Unit(2), Field(730, -500));
        Finger.Up(Field(730, -500));
        Run(0.1f);
        // The three earlier ships are still counted in the middle, and the 2 points paid for
        // exactly one more on the right.
        Assert.Equal((0, "0 3 1"), (building.point, Lanes()));
        // The ship starts within 25 units of the finger's x, which is 730.
        Assert.Equal(730, QXBattle.chlUnits![0][2].First!.Value.sceneObject.position.x, 25f);
    }

    /// <summary>
    /// The point 400 lies between the middle lane, hit at 0, and the right lane, hit at 730 and
    /// 800, and 1200 lies beyond the right one. With x = 0 the lane would fit, but -2300 is too far
    /// down.
    /// </summary>
    [Theory]
    [InlineData(400, 0)]
    [InlineData(0, -2300)]
    [InlineData(1200, 0)]
    public void ADropBesideTheLanesSendsNothing(float x, float y)
    {
        Drag(Unit(1), Field(x, y));
        Finger.Up(Field(x, y));
        Run(0.1f);
        Assert.Equal(("0 0 0", QX2BattleUnitButton.State.None), (Lanes(), screen.buttonUnits[0].state));
    }

    [Fact]
    public void AChoiceIsDroppedAfterAWhileAndByAnotherOne()
    {
        building.point = 9;
        var (first, second) = (screen.buttonUnits[0], screen.buttonUnits[1]);
        Finger.Click(Unit(1));
        Assert.Equal(("1", true), (first.textBuildCount.text, first.imageFrame.sprite == first.spriteHighlight));
        // Choosing the second unit must release the first, so that two buttons are not chosen
        // together.
        Finger.Click(Unit(2));
        Run(0.1f);
        Assert.Equal((QX2BattleUnitButton.State.None, QX2BattleUnitButton.State.SelectCount), (first.state, second.state));
        // Together with the 0.1 seconds above, the choice is now about 0.6 seconds old and has
        // lapsed without a drop.
        Run(0.5f);
        Assert.Equal((QX2BattleUnitButton.State.None, ""), (second.state, second.textBuildCount.text));

        // One point is less than the 2 that this unit costs, so the click chooses nothing and the
        // frame shows the sprite for missing points.
        building.point = 1;
        Finger.Click(Unit(2));
        Run(0.1f);
        Assert.Equal((QX2BattleUnitButton.State.None, second.spriteNoPoint), (second.state, second.imageFrame.sprite));
    }

    [Fact]
    public void TheBaseSkillIsAimedAtALaneAfterItsFirstCooldown()
    {
        var button = screen.buttonSkill;
        Drag(button.sceneObject, Field(-800, 0));
        Finger.Up(Field(-800, 0));
        // The skill itself already reports Ready during the first cooldown. It is the button that
        // refuses the drop, so the skill's state alone does not tell whether a player can cast.
        Assert.Equal(SkillState.Ready, button.skill!.GetSkillState());
        // Runs up to 7.5 seconds of battle time, where the mask is half full: the first cooldown
        // lasts about 15 seconds. The next 7.7 seconds lead to 15.2, just past its end.
        Run(7.5f - QXBattle.gameTimer);
        Assert.Equal(0.5f, button.imageCDMask.fillAmount, 0.02f);
        Run(7.7f);
        Drag(button.sceneObject, Field(-800, 0));
        Assert.True(button.skillCastShow.activeSelf);
        Finger.Up(Field(-800, 0));
        // Lane 0 is the left one, where x = -800 lies.
        Assert.Equal((SkillState.Casting, 0, false),
            (button.skill.GetSkillState(), button.skill.castChannel, button.skillCastShow.activeSelf));
    }

    [Theory]
    [InlineData(BaseSkill.CastType.Click, 0, true)]
    [InlineData(BaseSkill.CastType.Position, 800, true)]
    [InlineData(BaseSkill.CastType.Position, 400, false)]
    public void OtherSkillsAreCastAtOnceOrAtAPointOfALane(BaseSkill.CastType castType, float x, bool isCast)
    {
        // A first cooldown of 0 lets the button be used at once.
        var (button, skill) = (screen.buttonSkill, screen.buttonSkill.skill!);
        (skill.castType, button.firstCDTimer) = (castType, 0);
        Drag(button.sceneObject, Field(x, 100));
        // A skill of type Click is cast while the finger is still down. One of type Position waits
        // for the finger to lift, and then needs a lane, which x = 400 misses.
        Assert.Equal(castType == BaseSkill.CastType.Click, skill.GetSkillState() != SkillState.Ready);
        Finger.Up(Field(x, 100));
        Assert.Equal((isCast, false), (skill.GetSkillState() != SkillState.Ready, button.beginDrag));
        // The finger lifts at y = 100, but the cast lands at y = 500: only x is taken from the
        // finger. For the Click case x is 0, so the expected value is false and the position must
        // not be (0, 500).
        Assert.Equal(isCast && x > 0, (skill.castPosition - new Vector3(x, 500)).length < 1);
    }

    [Fact]
    public void ThePlayersOwnShipIsSentWhenItHasCooledDown()
    {
        var button = screen.buttonCustomUnit;
        Drag(button.sceneObject, Field(800, 0));
        Finger.Up(Field(800, 0));
        // The ship is still cooling down at the start of the battle, so this first drag is
        // refused.
        Assert.Equal(("0 0 0", "1/1", button.spriteNoPoint), (Lanes(), button.textCount.text, button.imageFrame.sprite));
        Run(5);

        // The cooldown is over by now, as the drag after Enable shows, so this refusal comes from
        // Disable alone.
        button.Disable();
        Drag(button.sceneObject, Field(800, 0));
        Finger.Up(Field(800, 0));
        Assert.Equal(("0 0 0", ""), (Lanes(), button.textCount.text));

        button.Enable();
        Drag(button.sceneObject, Field(800, 0));
        Assert.True(button.buildShow.activeSelf);
        Finger.Up(Field(800, 0));
        Run(0.1f);
        Assert.Equal(("0 0 1", "1/1", 1f), (Lanes(), button.textCount.text, button.imageCDMask.fillAmount));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(0, true)]
    [InlineData(1, true)]
    [InlineData(2, true)]
    public void WhatIsBeingDraggedGoesWithTheBattleOrWithTheFocusOfTheWindowAndDoesNothing(int number, bool isFocusLost)
    {
        // Lets the first cooldowns of the skill and of the player's own ship run out. Otherwise
        // those buttons would refuse the drag and there would be nothing to take away.
        Run(15);
        building.point = 9;
        (DeployButton button, SceneObject dragged) = number switch
        {
            0 => (screen.buttonUnits[0], screen.buttonUnits[0].unitShow.sceneObject),
            1 => (screen.buttonCustomUnit, screen.buttonCustomUnit.buildShow),
            _ => ((DeployButton)screen.buttonSkill, screen.buttonSkill.skillCastShow),
        };
        // The finger is not lifted in this test, so the drag has to be ended by the lost focus or
        // by the defeat itself.
        Drag(button.sceneObject, Field(800, 0));
        Assert.True(dragged.activeSelf);
        if (isFocusLost) LoseFocus();
        else main.GameLose();
        // No frame runs after GameLose, so the dragged picture must vanish within that call.
        Assert.False(dragged.activeSelf);
        Assert.DoesNotContain(screen.channelAreas, area => area.sceneObject.activeSelf);
        Assert.Equal(("0 0 0", SkillState.Ready), (Lanes(), screen.buttonSkill.skill!.GetSkillState()));
    }

    /// <summary>
    /// The clock shows the time played, with seconds cut off and not padded: 125.7 gives "2:5". The
    /// battle lasts 660 seconds here, so at 600 exactly 60 are left and the text is no longer
    /// green.
    /// </summary>
    [Theory]
    [InlineData(59.9f, "0:59", true)]
    [InlineData(125.7f, "2:5", true)]
    [InlineData(600, "10:0", false)]
    public void TheClockWarnsInTheLastMinute(float time, string text, bool isCalm)
    {
        (QXBattle.gameTime, QXBattle.gameTimer) = (660, time);
        // A frame of zero length redraws the clock without moving gameTimer on.
        Engine.Frame(0);
        Assert.Equal((text, isCalm), (screen.textTime.text, screen.textTime.color == Color.green));
    }

    [Fact]
    public void TheHealthOfTheBasesComesBackIntoSightWhenOneIsHurt()
    {
        // The position at the start is the visible one. The panel slides to hpEndPos when nothing
        // happens for a while.
        var rest = screen.hpPanel.localPosition.x;
        Run(4);
        Assert.Equal(screen.hpEndPos, screen.hpPanel.localPosition.x);
        // Hull 1 is the enemy's; a quarter of its health gives both "25%" and a bar of 0.25, while
        // the player's own stays at 100%.
        main.baseHulls[1].curHp = main.baseHulls[1].hp / 4;
        Run(0.5f);
        Assert.Equal((rest, "25%", 0.25f, "100%"),
            (screen.hpPanel.localPosition.x, screen.textEnemyHp.text, screen.imageEnemyHpBar.fillAmount, screen.textHp.text));
    }

    [Fact]
    public void TheQuestIsShownWhenItChanges()
    {
        var quest = screen.textQuestInfo;
        // The text rests out of sight and comes in by 500 units. It slides back after some
        // seconds, and a changed text brings it in again.
        var hidden = quest.sceneObject.localPosition.x;
        var missionEvent = new Quest { text = "\nKill 0/3" };
        main.missionEvents.Add(missionEvent);
        Run(0.4f);
        Assert.Equal(("Goal\nKill 0/3", hidden + 500), (quest.text, quest.sceneObject.localPosition.x));
        Run(5.5f);
        Assert.Equal(hidden, quest.sceneObject.localPosition.x);
        missionEvent.text = "\nKill 1/3";
        Run(0.4f);
        Assert.Equal(("Goal\nKill 1/3", hidden + 500), (quest.text, quest.sceneObject.localPosition.x));
    }

    private sealed class Quest : MissionEvent
    {
        internal string text = "";
        /// <summary>
        /// Adds the text at each update. The screen still shows it once after many frames, so
        /// meQuestInfo must start afresh between updates.
        /// </summary>
        public override void OnUpdate() => main.meQuestInfo += text;
    }

    [Fact]
    public void PointsAreShownAsPips()
    {
        var grid = screen.uiBottom.GetInChildren<QX2BattleLeftPointGrid>()!.sceneObject;
        // The count goes up and then down, so pips must be hidden again as well as shown. Hidden
        // ones may remain as children, hence the test of activeSelf.
        foreach (var points in new[] { 3, 12, 2 })
        {
            building.point = points;
            Run(0.1f);
            Assert.Equal((points, $"{points}"), (grid.children.Count(pip => pip.activeSelf),
                screen.uiBottom.GetInChildren<QX2BattleLeftPointText>()!.sceneObject.Get<Text>()!.text));
        }
    }

    [Fact]
    public void SkillPointsAreShownBehindThoseThatAreHeldBackAndSpeedsAsStrokes()
    {
        foreach (var panel in screen.skillPointPanel) panel.SetActive(true);
        building.skillPoint = 2;
        building.skillPointHold = 1;
        building.recoverSpeed = 1;
        building.skillRecoverSpeed = -0.1f;
        // With main disabled its own update does not run, so the values set above stay as they are
        // while the screen draws them.
        main.enabled = false;
        Run(0.1f);
        var grid = screen.uiBottom.GetInChildren<QX2BattleSkillPointGrid>()!;
        // One held point and two free ones make three pips, with the held one in front.
        Assert.Equal([grid.colorHold, grid.colorUserable, grid.colorUserable],
            grid.sceneObject.GetAllInChildren<Image>().Select(pip => pip.color));
        // A speed of 1 gives 14 strokes, and a negative speed gives an empty text.
        Assert.Equal([14, 0],
            screen.uiBottom.GetAllInChildren<RecoverText>().Select(strokes => strokes.sceneObject.Get<Text>()!.text.Length));
    }

    [Fact]
    public void BarsTextsAndSoundAreSwitched()
    {
        Finger.Click(screen.sceneObject.GetInChildren<QX2BattleShowHpBarButton>()!.sceneObject);
        Finger.Click(screen.sceneObject.GetInChildren<QX2BattleSoundButton>()!.sceneObject);
        Assert.Equal((false, false), (QXOption.battleShowHpBar.value, QXAudioPlayer.soundEnable));
        // The mode goes round 0, 1, 2 and starts at 1, so three clicks pass through all of them
        // and end where they began.
        foreach (var mode in new[] { 2, 0, 1 })
        {
            Finger.Click(screen.sceneObject.GetInChildren<QX2BattleShowPopTextButton>()!.sceneObject);
            Run(0.3f);
            Assert.Equal((mode, true), (BattleTextPopManager.mode, KestPopupTextWindow.IsShown()));
            Assert.Equal(KestLocalization.GetUI($"BattleTextPopShowModeDesc{mode}"), KestPopupTextWindow.inst!.textMsg!.text);
        }
    }

    [Fact]
    public void ASmallBaseIsToldWhyItCannotSpeedUp()
    {
        // A stored fast speed meets a base one level too low. The click has to leave normal speed,
        // store 0 and name the level that is needed.
        QXOption.battlePlaySpeedBattleQX.value = 1;
        QXWorldData.playerBase.level = ConfigMisc._.BattlePlaySpeedLevel - 1;
        Assert.True(QX2BattlePlaySpeedButton.LoadState());
        Finger.Click(QX2BattlePlaySpeedButton.instance!.sceneObject);
        Assert.Equal((1f, 0), (KestTimeScaleManager.gameTimeScale, QXOption.battlePlaySpeedBattleQX.value));
        Assert.Contains($"{ConfigMisc._.BattlePlaySpeedLevel}", KestPopupTextWindow.inst!.textMsg!.text);
    }

    [Fact]
    public void OptionsAreChangedInTheBattleAndKept()
    {
        var speed = QX2BattlePlaySpeedButton.instance!;
        Finger.Click(speed.sceneObject);
        Assert.Equal((1.5f, "x1.5", 1), (KestTimeScaleManager.gameTimeScale, speed.text.text, QXOption.battlePlaySpeedBattleQX.value));
        Finger.Click(speed.sceneObject);
        Assert.Equal((1f, 0), (KestTimeScaleManager.gameTimeScale, QXOption.battlePlaySpeedBattleQX.value));
        // A temporary speed-up changes the time scale but not the stored option, which stays 0.
        QX2BattlePlaySpeedButton.SetTempSpeedUp(1);
        Assert.Equal((1.5f, 0), (KestTimeScaleManager.gameTimeScale, QXOption.battlePlaySpeedBattleQX.value));

        var auto = screen.sceneObject.GetInChildren<QX2BattleAutoButton>()!;
        Finger.Click(auto.sceneObject);
        Assert.Equal([true, true, true, true, true], main.autoBuildSlot);
        // Held, the button only opens and closes the choice of slots.
        Hold(LoseFocus, expected: 1);
        // The panel that the first hold opened closes here and opens again with the next hold, so
        // that the slot button can be clicked afterwards.
        Hold(Release, expected: 0);
        Hold(Release, expected: 1);
        Finger.Click(auto.buttonAutoFleetSlots[2].sceneObject);
        Assert.Equal([true, true, false, true, true], main.autoBuildSlot);

        void Release() => Finger.Up(Finger.On(auto.sceneObject));

        // Holds the button for 1.1 seconds, ends the press in the given way and waits for the
        // panel to finish fading. Auto battle must stay on, because a hold is not a click.
        void Hold(Action end, float expected)
        {
            Finger.Down(Finger.On(auto.sceneObject));
            Run(1.1f);
            end();
            Run(1);
            Assert.Equal((true, expected), (QXOption.missionAutoBattle.value, auto.autoSettingPanel.alpha));
        }
    }
}
