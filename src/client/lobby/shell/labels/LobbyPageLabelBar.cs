/*
 * Spreads the buttons' movements over time, with the total divided by the number of buttons and
 * clamped. Show fills the first buttons from the list, which must not be longer than the row, and
 * leaves the rest as they are; Hide sends all of them away.
 */
namespace Game;

/// <summary>A row of a fixed number of small buttons; those that rise come one after the other, the last one first.</summary>
public sealed class LobbyPageLabelBar : Component
{
    private const float riseGap = 0.075f;
    private const float shortestShow = 0.1f, longestShow = 0.2f;
    private const float shortestHide = 0.05f, longestHide = 0.15f;

    public LobbyPageLabelButton[] buttons { get; private set; } = [];

    protected override void OnCreate() => buttons = [.. sceneObject.GetAllInChildren<LobbyPageLabelButton>()];

    public void Show(List<SPageLabelButtonInfo> infos, float totalTime, float delay)
    {
        var time = Math.Clamp(totalTime / buttons.Length, shortestShow, longestShow);
        // With 4 buttons, 3 infos and a total of 0.4, each rise takes 0.1 and the delays are 0.35,
        // 0.175 and 0.
        for (var i = 0; i < infos.Count; i++)
            if (buttons[i].fadeOrMove) buttons[i].Show(infos[i], time / 2, delay);
            else buttons[i].Show(infos[i], time, (time + riseGap) * (infos.Count - 1 - i) + delay);
    }

    public void Hide(float totalTime, float delay)
    {
        var time = Math.Clamp(totalTime / buttons.Length, shortestHide, longestHide);
        for (var i = 0; i < buttons.Length; i++)
            if (buttons[i].fadeOrMove) buttons[i].Hide(time / 2, delay);
            else buttons[i].Hide(time, time * (buttons.Length - 1 - i) + delay);
    }
}
