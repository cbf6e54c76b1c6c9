/*
 * Numbers four flame groups from 0 to 3 as plain int constants. The methods that take a flameType
 * accept any int, so the compiler does not catch a value outside that range. Each method declared
 * here throws NotImplementedException when called, so none returns normally or changes state.
 */
namespace Game;

/// <summary>The engine flames of a model in four groups.</summary>
public sealed partial class FlameCtrl
{
    public const int MAIN = 0;
    public const int BACK = 1;
    public const int LEFT = 2;
    public const int RIGHT = 3;

    public void AddEffect(SceneObject transform, int faction, Model model) => throw new NotImplementedException();
    public void Start(int flameType) => throw new NotImplementedException();
    public void Stop(int flameType) => throw new NotImplementedException();
    public void Shutdown(int flameType) => throw new NotImplementedException();
    public void StartSprint(int flameType, float duration) => throw new NotImplementedException();
    public void StopSprint(int flameType) => throw new NotImplementedException();
    public void Reset() => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public void EditMode_Show() => throw new NotImplementedException();
    public void EditMode_Hide() => throw new NotImplementedException();
}
