/*
 * Fills the labels from QXWorldData.endless in one pass. Nothing here refreshes by itself, so a
 * change of level, counter or best level appears only after another call of Show. The description
 * of the enemy comes from DescribeEnemy, which merges the enemy keys with some of the mission's
 * events.
 */
namespace Game;

/// <summary>Tells what waits on the current endless level, how many battles are left, and the best level.</summary>
public sealed class QXEndlessPlanetState : Component
{
    private const string type = "Endless";

    [Authored] public KestTextLocalize textPlanetAgentName = null!;
    [Authored] public KestTextLocalize textPlanetId = null!;
    [Authored] public Text textInfo = null!;
    [Authored] public Text textCounter = null!;
    [Authored] public Text textBestLevel = null!;
    [Authored] public Button buttonHelp = null!;

    protected override void OnCreate() => buttonHelp.clicked.Add(() => QXUIUtils.ShowHelp(type));

    public void Show()
    {
        var endless = QXWorldData.endless;
        var hasBattles = endless.battleCounter > 0;
        textPlanetAgentName.Refresh(Numbers.Text(endless.plantAgentId));
        textPlanetId.Refresh(Numbers.Text(endless.levelId));
        // At zero battles the "BattleLose" text takes the place of the enemies, and the counter is
        // hidden.
        textInfo.text = hasBattles ? DescribeEnemy(endless) : KestLocalization.GetUI(type, "BattleLose");
        textCounter.sceneObject.SetActive(hasBattles);
        textCounter.text = Numbers.Text(endless.battleCounter);
        textBestLevel.text = endless.bestLevel < 1
            ? KestLocalization.GetUI(type, "NoRecord")
            : KestLocalization.FormatUIType(type, "LevelId", endless.bestLevel);
    }

    /// <summary>
    /// Blank entries are dropped, so "a; b;" gives the keys a and b. Only events that start with
    /// "MEEn" count, and the part before the first comma is the key: "MEEnX,3" looks up "MEEnX". A
    /// null mission or event list adds no lines.
    /// </summary>
    private static string DescribeEnemy(QXEndlessData endless)
    {
        const StringSplitOptions tidy = StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries;
        var enemies = endless.enemyMsgList.Split(';', tidy).Select(key => KestLocalization.GetScene("MissionEndless", key));
        var weathers = (endless.mission?.eventList ?? "").Split(';', tidy)
            .Where(line => line.StartsWith("MEEn", StringComparison.Ordinal))
            .Select(line => KestLocalization.GetScene("Mission", line.Split(',')[0]));
        return string.Join("\n*", [KestLocalization.GetUI(type, "EnemyMsg"), .. enemies, .. weathers]);
    }
}
