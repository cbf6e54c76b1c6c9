namespace Game;

/// <summary>Presents a kind of ship with a pop-up, while two fleets of it come to the player's help on all lanes.</summary>
/// <param name="presentAfter">Real seconds from the call for help to the pop-up.</param>
public abstract class HelpFleetTutorial(string flag, string popUpName, float presentAfter) : TutorialEvent(flag)
{
    /// <summary>The ship that leads each lane, and the one of which three follow it.</summary>
    protected abstract (string name, int level) leader { get; }

    protected abstract (string name, int level) follower { get; }

    protected override bool fadesAtStop => false;

    protected override IEnumerator<Wait> Progress()
    {
        yield return Wait.Seconds(1);
        Start(GenWave_MoveHelp(15));
        Start(GenWave_MoveHelp(45));
        yield return RealSeconds(presentAfter);
        Voice(QXAudio.BattleSupport);
        yield return ShowPopUp(popUpName);
    }

    private IEnumerator<Wait> GenWave_MoveHelp(float delay)
    {
        yield return Wait.Seconds(delay);
        if (!AnnounceHelp()) yield break;
        yield return new ScriptedShips(player: 0, leader.level).SendOn([0, 1, 2], leader.name);
        yield return Wait.Seconds(2);
        yield return new ScriptedShips(player: 0, follower.level).SendOn([0, 1, 2, 0, 1, 2, 0, 1, 2], follower.name);
    }
}
