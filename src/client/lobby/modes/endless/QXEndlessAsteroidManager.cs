namespace Game;

/// <summary>Now and then sends a rock of each of its two groups across the endless page.</summary>
public sealed class QXEndlessAsteroidManager : Component
{
    /// <summary>The next rock of a group waits until the last one has come this far.</summary>
    private const float clearAt = 400;

    [Authored] public QXEndlessAsteroid[] group1 = [];
    [Authored] public QXEndlessAsteroid[] group2 = [];

    protected override void OnEnable()
    {
        StartRoutine(Launch(group1));
        StartRoutine(Launch(group2));
    }

    private static IEnumerator<Wait> Launch(QXEndlessAsteroid[] group)
    {
        yield return Wait.Seconds(LookRandom.Range(0f, 3));
        while (true)
        {
            var rock = group[LookRandom.Range(0, group.Length)];
            var isLaunched = !rock.inFly;
            if (isLaunched) rock.Fly();
            yield return Wait.Seconds(LookRandom.Range(5f, 12));
            while (isLaunched && rock.inFly && rock.sceneObject.localPosition.x <= clearAt) yield return Wait.frame;
        }
    }
}
