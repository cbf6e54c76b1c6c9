/*
 * Waits for the condition under which a step may enter or leave, then calls the action it was
 * given. Await chooses between a timer and a polling routine, and StopWaiting cancels either. The
 * waits run in real time, since the step itself may have paused the game. Entering at once and
 * leaving by input are sorted out by the callers, before they come here.
 */
using static Game.KestUIGuideInfoCondition;

namespace Game;

/// <content>Waiting for the condition of a step, in real time.</content>
public sealed partial class KestUIGuideItemExcutor
{
    private const float checkInterval = 0.05f;

    private void Await(KestUIGuideInfoCondition wanted, bool isEnter, Action then)
    {
        switch (wanted.condition)
        {
            case ConditionType.WaitingTime:
                Tweens.Call(wanted.seconds, then).Unscaled().Id(this);
                break;
            case ConditionType.GameObjectActive or ConditionType.GameObjectUnactive:
                StartRoutine(RepeatCheckActive(wanted.value, wanted.condition == ConditionType.GameObjectActive, then));
                break;
            // The polling falls back to function[0], so it needs at least one entry.
            case ConditionType.Function when function.Count > 0:
                StartRoutine(RepeatCheckFunction(wanted.value, isEnter, then));
                break;
            case ConditionType.Function:
                var mistake = $"KestUIGuideItem's function not found:{curStageName}";
                if (isEnter) EngineLog.Error(mistake);
                else KestLog.Error(mistake);
                // With no function to ask, the step goes on at once instead of waiting forever.
                then();
                break;
        }
    }

    private void StopWaiting()
    {
        // Polling runs as a routine and timers as tweens, so both have to be stopped.
        StopRoutines();
        Tweens.Kill(this);
    }

    /// <summary>
    /// "Unactive" is the same search with the flag turned round: an object that isn't found
    /// satisfies it.
    /// </summary>
    private static IEnumerator<Wait> RepeatCheckActive(string name, bool active, Action action) =>
        RepeatCheck(() => (SceneObject.FindActive(name) != null) == active, action);

    private IEnumerator<Wait> RepeatCheckFunction(string functionName, bool enterOrLeave, Action action)
    {
        // The function is picked once, before polling starts; a name that matches none leads to
        // the first in the list.
        var asked = function.Find(step => step.infoFunction.name == functionName).Living() ?? function[0];
        return RepeatCheck(() => IsMet(asked, enterOrLeave), action);
    }

    /// <summary>A condition that fails counts as met; else the guide would block the screen for good.</summary>
    private static bool IsMet(KestUIGuideFunction step, bool isEnter)
    {
        try
        {
            return isEnter ? step.EnterCondition() : step.LeaveCondition();
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, step);
            return true;
        }
    }

    /// <summary>
    /// The condition is checked before the first pause, so one that is already met costs no
    /// interval.
    /// </summary>
    private static IEnumerator<Wait> RepeatCheck(Func<bool> isMet, Action action)
    {
        while (!isMet()) yield return Wait.RealSeconds(checkInterval);
        action();
    }
}
