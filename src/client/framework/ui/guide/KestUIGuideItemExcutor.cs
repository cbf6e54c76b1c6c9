/*
 * Takes one step of the guide from its enter condition to its end. Excute sets up pause, mask,
 * functions and pointer and waits for the enter condition; _Execute then shows everything and
 * waits for the leave condition or for input; _EndExcute undoes it all. inWorking spans this whole
 * path, and the guide starts its next task only once it is false. Timers carry this component as
 * their key and polling runs as its routines, so StopWaiting ends whatever wait is under way.
 * Waits use real time because a step may pause the game.
 */
using static Game.KestUIGuideInfoCondition;
using static Game.KestUIGuideInfoMask;

namespace Game;

/// <summary>Runs one step of the guide: waits until it may show, shows it, waits until it may end, and tidies up.</summary>
public sealed class KestUIGuideItemExcutor : Component
{
    private const string module = nameof(KestUIGuide);

    /// <summary>Seconds after which a step ends that waits for input on something that isn't there.</summary>
    private const float lostFocusTime = 5;

    private const float checkInterval = 0.05f;
    private const string scriptPrefix = "Lua_";
    private const string classPrefix = "UIGuideFunction_";

    public readonly List<KestUIGuideFunction> function = [];
    /// <summary>
    /// Holds two slots while a step is shown, and is empty while one still waits to enter or after
    /// it has ended.
    /// </summary>
    public KestUIGuideFocus[] focus = [];
    public KestUIGuidePointer? pointer;
    public KestUIGuideInfoItem item = new();
    /// <summary>
    /// What the pause managers returned for this step, to be handed back in Resume; null when the
    /// step didn't pause.
    /// </summary>
    public KestTimeScaleSetting? timeScaleSetting;
    public KestPauseSetting? pauseSetting;

    /// <summary>The stage and the number of the step, as in "FirstFleet.2".</summary>
    public string curStageName = "";

    /// <summary>
    /// Set by KestUIGuide right after it adds this component, and needed before the first Excute.
    /// </summary>
    internal KestUIGuide guide = null!;

    /// <summary>
    /// Already true while the step waits for its enter condition, not just while it is on the
    /// screen.
    /// </summary>
    public bool inWorking { get; private set; }

    internal bool isMasking => inWorking && mask != null;

    /// <summary>
    /// Worked out from the present item on each use, so item must stay in place until _EndExcute
    /// has hidden the mask.
    /// </summary>
    private KestUIGuideMask? mask => item.mask?.mode switch
    {
        MaskMode.Focus => guide.focusMask,
        MaskMode.AllAndBG => guide.maskBG,
        MaskMode.All => guide.maskNoBG,
        _ => null,
    };

    public void Excute(string name, KestUIGuideInfoItem item)
    {
        // A call during a step is dropped, not queued; the order of steps is kept by the guide's
        // queue.
        if (inWorking) return;
        curStageName = name;
        this.item = item;
        inWorking = true;
        if (item.pause) (timeScaleSetting, pauseSetting) = (KestTimeScaleManager.Pause(), KestPauseManager.Pause());
        guide.enablePopupWindowTouchToClose = item.enablePopupWindowTouchToClose;
        guide.ClearHints(item.panelIdx);
        // The block covers the gap between two steps; from here on the step's own mask, if it has
        // one, takes over.
        guide.inputBlock.SetActive(false);
        mask.Living()?.Show();
        // Has to come before the wait below, as the enter condition may ask one of these
        // functions.
        PrepareFunctions();
        // No pointer, an empty name and a name that nodePointer lacks all give null, and the step
        // runs without one.
        pointer = item.pointer is { name: not "" } wanted ? guide.nodePointer.Find(wanted.name)?.Get<KestUIGuidePointer>() : null;
        if (item.enterCondition.condition == ConditionType.AtOnce) _Execute();
        else Await(item.enterCondition, isEnter: true, _Execute);
    }

    public void End()
    {
        if (inWorking) _EndExcute();
    }

    private void _Execute()
    {
        KestLog.MInfo2(module, $"_Execute{curStageName}");
        // Clears the wait for entering, so that nothing of it is left when the wait for leaving
        // begins.
        StopWaiting();
        var leave = item.leaveCondition;
        // There are two slots even if the item lists fewer; a missing one becomes a focus that
        // isn't valid.
        focus = [new(item.focus.ElementAtOrDefault(0)), new(item.focus.ElementAtOrDefault(1))];
        // The mask gets the way to end the step only when input is to end it; otherwise Await does
        // so below.
        if (leave.isInputAction) mask.Living()?.Execute(focus, item.mask!, onLeave: _EndExcute, inputDelay: leave.seconds);
        else mask.Living()?.Execute(focus, item.mask!, onLeave: null, inputDelay: 0);
        // Functions may retarget the slots, so they are asked before the pointer is shown with the
        // same array.
        TellFunctions(step => step.OnFocusCheck(focus));
        pointer.Living()?.Show(focus, item.pointer!);
        TellFunctions(step => step.Show(focus));
        // A function may have ended the step while it was told; going on would leave a hint and a
        // wait behind for a step that is over.
        if (!inWorking) return;
        ShowHint();
        if (leave.isInputAction) AwaitInput();
        else Await(leave, isEnter: false, _EndExcute);
    }

    private void ShowHint()
    {
        // The voice is played by ShowText, so a step without a text has no voice either.
        if (item.mask is not { textKey: not "" } hint) guide.HideText();
        else guide.ShowText(hint.textKey, hint.textPosition, hint.textKeyPosYAdjust, item.panelIdx, item.voicePlay);
    }

    /// <summary>The mask ends the step when the player has done what it asks for.</summary>
    private void AwaitInput()
    {
        if (item.mask is null) return;
        guide.ShowTips(item.mask, item.leaveCondition);
        // These two need no target, so a focus that isn't valid does no harm.
        if (item.mask.inputAction is KestUIGuideInputActionType.None or KestUIGuideInputActionType.TouchAnywhere) return;
        // Checked after OnFocusCheck, which may have supplied a target that the table's entry
        // didn't find.
        if (focus[0].isValid) return;
        KestLog.Error($"KestUIGuideItem is input action but focus is invalid : {curStageName}");
        Tweens.Call(lostFocusTime, _EndExcute).Unscaled().Id(this);
    }

    /// <summary>
    /// The mask, a met condition, a timer and End all lead here.
    /// </summary>
    private void _EndExcute()
    {
        KestLog.MInfo2(module, $"_EndExcute:{curStageName}");
        if (!inWorking) return;
        // Cleared before the functions are told, so one that closes the guide from its Hide
        // doesn't run the clean-up twice.
        inWorking = false;
        StopWaiting();
        KestUISoundPlayer.Stop();
        guide.ClearHints(item.panelIdx);
        mask.Living()?.Hide();
        // Blocks input until the next Excute lifts it; with nothing left in the queue the guide
        // hides itself.
        guide.inputBlock.SetActive(true);
        TellFunctions(step => step.Hide());
        pointer.Living()?.Hide();
        focus = [];
        Resume();
    }

    private void Resume()
    {
        // Each part is handed back just once: both fields are cleared afterwards, so a later call
        // from OnDestroy does nothing.
        if (timeScaleSetting is not null) KestTimeScaleManager.Resume(timeScaleSetting);
        if (pauseSetting is not null) KestPauseManager.Resume(pauseSetting);
        (timeScaleSetting, pauseSetting) = (null, null);
    }

    // A scene that ends in the middle of a step must not leave the next one standing still.
    protected override void OnDestroy()
    {
        Tweens.Kill(this);
        Resume();
    }

    private void Await(KestUIGuideInfoCondition wanted, bool isEnter, Action then)
    {
        switch (wanted.condition)
        {
            case ConditionType.WaitingTime:
                Tweens.Call(wanted.seconds, then).Unscaled().Id(this);
                break;
            // One routine serves both cases; the flag says whether the object should be found or
            // not.
            case ConditionType.GameObjectActive or ConditionType.GameObjectUnactive:
                StartRoutine(RepeatCheckActive(wanted.value, wanted.condition == ConditionType.GameObjectActive, then));
                break;
            case ConditionType.Function when function.Count > 0:
                StartRoutine(RepeatCheckFunction(wanted.value, isEnter, then));
                break;
            // Reached when the step has no usable function; the action runs at once, so the guide
            // doesn't hang.
            case ConditionType.Function:
                var mistake = $"KestUIGuideItem's function not found:{curStageName}";
                if (isEnter) EngineLog.Error(mistake);
                else KestLog.Error(mistake);
                then();
                break;
        }
    }

    private void StopWaiting()
    {
        StopRoutines();
        Tweens.Kill(this);
    }

    private static IEnumerator<Wait> RepeatCheckActive(string name, bool active, Action action) =>
        RepeatCheck(() => (SceneObject.FindActive(name) != null) == active, action);

    private IEnumerator<Wait> RepeatCheckFunction(string functionName, bool enterOrLeave, Action action)
    {
        // An unknown name, or a function that no longer lives, falls back to the first one.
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
            // A throwing condition ends the polling on its first failure, so the error isn't
            // logged again at each interval.
            return true;
        }
    }

    /// <summary>
    /// Asks first and pauses after, about 20 times a second, and runs the action a single time.
    /// </summary>
    private static IEnumerator<Wait> RepeatCheck(Func<bool> isMet, Action action)
    {
        while (!isMet()) yield return Wait.RealSeconds(checkInterval);
        action();
    }

    private void PrepareFunctions()
    {
        function.Clear();
        foreach (var info in item.functions.Where(info => info.name != ""))
        {
            // The try is inside the loop, so a function that can't be made doesn't keep the rest
            // from being prepared.
            try
            {
                var step = guide.nodeFunction.Find(info.name)?.Get<KestUIGuideFunction>() ?? MakeFunction(info.name);
                if (step == null) continue;
                // Runs for found and new functions alike, since a found one still carries the data
                // of an earlier step.
                step.Init(info, item);
                function.Add(step);
            }
            catch (Exception error)
            {
                KestLog.MWarning(nameof(KestUIGuideItemExcutor), $"Function cannot find or create, name={info.name},ex={error.Message}");
            }
        }
    }

    private KestUIGuideFunction? MakeFunction(string name)
    {
        if (name.StartsWith(scriptPrefix, StringComparison.Ordinal)) return MakeScriptedFunction(name);
        var type = ClassRegistry<KestUIGuideFunction>.Find(classPrefix + name);
        // The new object gets the plain name, so the search in PrepareFunctions finds it next
        // time.
        return type is null ? null : (KestUIGuideFunction)new SceneObject(name, guide.nodeFunction).Add(type);
    }

    private KestUIGuideFunctionLua MakeScriptedFunction(string name)
    {
        var className = classPrefix + name[scriptPrefix.Length..];
        var scripted = new SceneObject(name, guide.nodeFunction).Add<KestUIGuideFunctionLua>();
        // For "Lua_Shop" this runs "UIGuide/UIGuideFunction_Shop". If the class is missing the
        // component is still returned, and its conditions count as met.
        scripted.LuaAwake(className, $"UIGuide/{className}");
        return scripted;
    }

    /// <summary>One function that fails keeps neither the others nor the step from going on.</summary>
    private void TellFunctions(Action<KestUIGuideFunction> tell)
    {
        // The copy keeps the loop valid if a function sets off a change of the list.
        foreach (var step in function.ToArray())
        {
            try
            {
                tell(step);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error, step);
            }
        }
    }
}
