/*
 * Calls the function once per Update until it reports completion or an error, then sets the result
 * and its code.
 */
namespace Game;

/// <summary>A function that is asked in every frame how it stands.</summary>
public class LoadTaskSimpleUpdateSync(string name, Func<int> func, Func<bool>? onReadyCheck = null)
    : LoadTask(name, $"LoadTaskSimpleUpdateSync.{name}", onReadyCheck)
{
    public const int State_Complete = 0;
    public const int State_Error = 1;
    public const int State_Doing = 2;

    public override string debugMsg => $"{debugName}: isStart={isStart}, isComplete={isComplete}, rspCode={rspCode}";

    public override void Start()
    {
        base.Start();
        isComplete = false;
    }

    public override void Update()
    {
        var state = State_Doing;
        // The lambda keeps the returned state and turns State_Error into a refusal, which Attempt
        // logs. A throw leaves State_Doing, but isSound is then false, so the task still ends as
        // failed.
        var isSound = Attempt(() => (state = func()) != State_Error, nameof(LoadTaskSimpleUpdateSync), "return Error");
        if (isSound && state != State_Complete) return;
        isComplete = true;
        (isOK, rspCode) = (isSound, CodeOf(isSound));
    }
}
