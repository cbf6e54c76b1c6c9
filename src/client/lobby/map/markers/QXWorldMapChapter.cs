/*
 * Colours the circles of a chapter once the login is done, and opens the chapter's page on a tap
 * if nothing locks it. Both rest on HasPassed, which counts missions through all chapters, 15 to a
 * quarter and 60 to a chapter.
 */
namespace Game;

/// <summary>A chapter in the galaxy: four circles tell how far the player has come in it, and a tap opens the page of its name.</summary>
public sealed class QXWorldMapChapter : MapMarker
{
    private const int missionsInQuarter = 15;
    private static readonly Color cyan = new(0, 1, 1);

    [Authored] public int chapterNum = 1;
    [Authored] public SpriteRenderer circle1 = null!, circle2 = null!, circle3 = null!, circle4 = null!;
    [Authored] public SceneObject line1 = null!, line2 = null!, line3 = null!;
    [Authored] public TextMesh textMesh = null!;

    protected override bool isGuided => true;

    protected override void OnStart()
    {
        if (name.StartsWith("Chapter", StringComparison.Ordinal)) StartRoutine(AfterLogin(ShowProgress));
    }

    /// <summary>With 0 quarters it asks for the end of the chapter before.</summary>
    private bool HasPassed(int quarters) => QXWorldData.missionPass.IsPassNormal(((chapterNum - 1) * 4 + quarters) * missionsInQuarter);

    private void ShowProgress()
    {
        SpriteRenderer[] circles = [circle1, circle2, circle3, circle4];
        SceneObject[] lines = [line1, line2, line3];
        // The first chapter has none before it to pass. For chapter 2 this asks for mission (1 * 4
        // + 0) * 15 = 60.
        if (chapterNum != 1 && HasPassed(0))
        {
            circle1.color = Color.white;
            textMesh.sceneObject.SetActive(true);
        }
        for (var i = 0; i < circles.Length; i++)
        {
            if (!HasPassed(i + 1)) continue;
            circles[i].color = cyan;
            // The last circle has no line and no next circle, so stopping here keeps both indexes
            // in range.
            if (i == lines.Length) break;
            lines[i].SetActive(true);
            // White marks the quarter now open; the next turn of the loop paints it cyan if it has
            // been passed too.
            circles[i + 1].color = Color.white;
        }
    }

    protected override void OnTap(Vector2 screenPoint)
    {
        if (WhyLocked() is { } reason)
        {
            Refuse(reason, screenPoint);
            return;
        }
        HoldCamera();
        QXLobbyMain.pageManager.Show(name);
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonEnter);
    }

    /// <summary>
    /// Returns null when the chapter is open. Passing the chapter before is not enough: chapter 3
    /// also needs the permission ShuttleStation2.
    /// </summary>
    private string? WhyLocked()
    {
        if (chapterNum == 1) return null;
        if (!HasPassed(0)) return KestLocalization.GetScene("LockedOnClick1");
        var hasStation = QXWorldData.permissions[$"ShuttleStation{Numbers.Text(chapterNum - 1)}"] > 0;
        return hasStation ? null : KestLocalization.FormatSceneType("QXLobby", "LockedOnClick2", chapterNum - 1);
    }
}
