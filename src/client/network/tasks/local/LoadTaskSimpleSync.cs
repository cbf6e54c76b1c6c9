namespace Game;

/// <summary>A function that runs once and says whether it succeeded.</summary>
public class LoadTaskSimpleSync(string name, Func<bool> task, Func<bool>? onReadyCheck = null)
    : LoadTask(name, $"LoadTaskSimpleSync.{name}", onReadyCheck)
{
    public override bool isComplete => true;
    public override string debugMsg => $"{debugName}: rspCode={rspCode}";

    public override void Start()
    {
        base.Start();
        isOK = Attempt(task);
        rspCode = CodeOf(isOK);
    }
}
