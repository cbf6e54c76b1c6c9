namespace Game;

/// <summary>Points the guide at one of the buttons that send units in a lane battle.</summary>
public abstract class BuildButtonTarget : KestUIGuideFunction
{
    /// <summary>The places of the build list, the last one first.</summary>
    protected static readonly int[] slots = [3, 2, 1, 0];

    /// <summary>The button of a place in the build list.</summary>
    internal static SceneObject? ButtonOf(int slot) =>
        SceneObject.FindActive("BattleUIBottom/PanelSafeRect")?.Find($"Bottom/PlayUI/PanelBuild/Unit{Numbers.Text(slot + 1)}");

    public override void OnFocusCheck(KestUIGuideFocus[] focus) =>
        Aim(focus[0], () => Candidates(QX2BattleMain.instance!.player0Building).Select(ButtonOf).FirstOrDefault());

    /// <summary>The places that would do, the best one first.</summary>
    protected abstract IEnumerable<int> Candidates(QX2PlayerBuilding building);
}
