/*
 * Slides the quest text in from the side when main.questInfo changes. BeginQuest puts it out of
 * sight and starts ShowFirstQuest, which waits for a text that isn't empty. ShowQuest, called at
 * each step, compares the text with the last one but shows nothing until _showQuestInfo is set.
 */
namespace Game;

/// <content>The quest text slides in when it changes, and out again.</content>
public sealed partial class QX2BattlePlayUI
{
    private const float slideWay = 500;
    private const float firstRest = 5;
    private const float laterRest = 3;

    [Authored] public Text textQuestInfo = null!;

    /// <summary>The quest text stays in sight.</summary>
    public bool questInfoAutoHideDisable;

    private string _lastQuestInfo = "";

    /// <summary>The first text has had its time; from now on changes are shown.</summary>
    private bool _showQuestInfo;

    private float _questXPos;

    private SceneObject quest => textQuestInfo.sceneObject;

    private void BeginQuest()
    {
        var place = quest.localPosition;
        // Read before the text is moved, since Slide measures both ends from it: an x of 100 gives
        // 100 in sight and -400 out of sight.
        _questXPos = place.x;
        quest.localPosition = new Vector3(_questXPos - slideWay, place.y);
        StartRoutine(ShowFirstQuest());
    }

    private IEnumerator<Wait> ShowFirstQuest()
    {
        _showQuestInfo = false;
        while (main.questInfo == "") yield return Wait.frame;
        textQuestInfo.text = main.questInfo;
        Slide(isShown: true);
        // If the text hides itself, later changes have to wait until it has slid out, so that they
        // don't cut the first one short.
        if (questInfoAutoHideDisable) _showQuestInfo = true;
        else Slide(isShown: false).Delay(firstRest).OnDone(() => _showQuestInfo = true);
    }

    private void ShowQuest()
    {
        var now = main.questInfo;
        if (_showQuestInfo && now != _lastQuestInfo && now != "")
        {
            textQuestInfo.text = now;
            if (!questInfoAutoHideDisable)
            {
                // Ends the slide out that may still be waiting from the text before, which would
                // otherwise pull the new one away too early.
                Tweens.Kill(quest);
                Slide(isShown: true);
                Slide(isShown: false).Delay(laterRest);
            }
        }
        // Noted even when nothing was shown, so a change during the first text's time isn't made
        // up for later. An empty text counts too: the same quest after it is shown again.
        _lastQuestInfo = now;
    }

    private Tween Slide(bool isShown) => Tweens.MoveLocalX(quest, isShown ? _questXPos : _questXPos - slideWay, slideTime);
}
