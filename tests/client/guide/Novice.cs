namespace ClientTests;

/// <summary>A player who does what the guide shows him, and taps away what is said to him.</summary>
internal static class Novice
{
    /// <summary>A step takes input after this time at the latest.</summary>
    private const float lookTime = 0.7f;

    private const int patienceSeconds = 400;

    private static readonly Vector2 anywhere = new(540, 960);

    /// <summary>What a conversation, a brief and a won battle wait for.</summary>
    private static readonly string[] waysOn = ["MessageBoxQXDialog", "MessageBoxQXQuest/Start/Start", "Ways/Back"];

    /// <summary>The step that is on the screen, as "FirstPart.2"; empty while there is none.</summary>
    internal static string step => KestUIGuide.InWorking() && guide.focus.Length > 0 ? guide.curStageName : "";

    private static KestUIGuideItemExcutor guide => KestUIGuide.instance!.itemExcutor;

    /// <summary>Goes on until something is so; returns the stages that he has been through, in their order.</summary>
    internal static List<string> FollowUntil(Func<bool> isSo)
    {
        var stages = new List<string>();
        for (var end = Time.unscaledNow + patienceSeconds; !isSo(); Finger.Run(0.25f, TestGame.frame))
        {
            if (Time.unscaledNow > end) Assert.Fail($"He is stuck at \"{step}\", after {string.Join(", ", stages.Distinct())}");
            if (step is not "" and var seen)
            {
                stages.Add(seen.Split('.')[0]);
                Finger.Run(lookTime, TestGame.frame);
                if (step == seen) Obey();
            }
            else if (waysOn.FirstOrDefault(path => new ScreenPath(path).TryReach() is null) is { } way) Finger.Click(way);
        }
        return [.. stages.Distinct()];
    }

    private static void Obey()
    {
        if (guide.item.mask?.inputAction == KestUIGuideInputActionType.TouchAnywhere) Tap(anywhere);
        else if (guide.pointer == null || !guide.pointer.sceneObject.activeSelf) return;
        else if (guide.item.pointer is { inputAction: KestUIGuideInputActionType.Drag } hand)
            Finger.Drag(guide.focus[0].target!, guide.focus[1].position, hand.holdTime);
        else Tap(guide.focus[0].position);
    }

    private static void Tap(Vector2 place)
    {
        Finger.Down(place);
        Finger.Up(place);
    }
}
