namespace Game;

/// <summary>A component that can run an action after a while and then again and again.</summary>
public class KestRepeatBehaviour : KestSceneLoadBehaviour
{
    /// <summary>Runs the action after the delay, then at each interval; a loop of 0 goes on until the component stops.</summary>
    public void StartActionCoroutine(Action action, float delay, float interval, int loop) =>
        StartRoutine(Repeat(action, delay, interval, loop));

    public void StartActionCoroutine(Action action, float delay) => StartActionCoroutine(action, delay, 0, 1);

    private static IEnumerator<Wait> Repeat(Action action, float delay, float interval, int loop)
    {
        yield return Wait.Seconds(delay);
        for (var run = 1; ; run++)
        {
            action();
            if (run == loop) yield break;
            yield return Wait.Seconds(interval);
        }
    }
}
