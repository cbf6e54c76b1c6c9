/*
 * Writes the score into row 0 and the main values into the rows after it. Show keeps the part, the
 * score and the first two values in fields, and the tap handlers, added once in OnCreate, read
 * those fields when a tap comes, so they follow the latest part without being added again. Rows
 * without a value are hidden.
 */
namespace Game;

/// <summary>The score of a part and its few main values; the first three explain themselves.</summary>
public class PartMainAttrListPanel : Component
{
    /// <summary>
    /// Totals take the quality colour only above this grade; the score takes it at any grade.
    /// </summary>
    private const int lastPlainQuality = PartQuality.Excellent2;

    /// <summary>The first one holds the score.</summary>
    [Authored] public SceneObject[] subPanel = [];
    /// <summary>
    /// Indexed by the same row number as subPanel, so each needs an entry for every row there.
    /// </summary>
    [Authored] public Text[] textMainAttrLabel = [], textMainAttrValue = [], textMainAttrAdd = [];

    public PartAttribute? partAttr1, partAttr2;
    public Part? part;
    public int score;

    protected override void OnCreate()
    {
        // The three handlers need at least three entries in subPanel.
        OnTap(0, () => PartHint.ShowAbove(subPanel[1], PartHint.Describe("Score", score)));
        OnTap(1, () => Explain(partAttr1, subPanel[1]));
        OnTap(2, () => Explain(partAttr2, subPanel[2]));
    }

    private void OnTap(int row, Action action) => subPanel[row].GetOrAdd<Button>().clicked.Add(action);

    private void Explain(PartAttribute? attribute, SceneObject row)
    {
        // Does nothing when the part had fewer values than this row needs, or when the part is
        // gone by the time of the tap.
        if (attribute is not null && part != null) PartHint.ShowAbove(row, attribute.ToDetailDescText(part));
    }

    /// <returns>Whether the part has main values.</returns>
    public bool Show(Part part, PartInfoCollector partInfoText)
    {
        var data = part.dataPart!;
        var attributes = partInfoText.mainAttrList;
        this.part = part;
        score = data.score;
        (partAttr1, partAttr2) = (attributes.ElementAtOrDefault(0), attributes.ElementAtOrDefault(1));
        Write(0, KestLocalization.Get("Score"), QXUtils.QualityColor(Numbers.Text(score), data.quality), "");
        // Row 1 takes value 0, row 2 value 1 and so on; with two values and four rows, row 3 gets
        // null and is hidden.
        for (var row = 1; row < subPanel.Length; row++) ShowRow(row, attributes.ElementAtOrDefault(row - 1), data.quality);
        return attributes.Count > 0;
    }

    private void ShowRow(int row, PartAttribute? attribute, int quality)
    {
        subPanel[row].SetActive(attribute is not null);
        // The texts of a hidden row keep their old words, since Write is skipped.
        if (attribute is null) return;
        var total = attribute.GetTotalText();
        if (quality > lastPlainQuality) total = QXUtils.QualityColor(total, quality);
        Write(row, attribute.GetNameText(), total, attribute.GetAddText());
    }

    private void Write(int row, string label, string value, string addition)
    {
        textMainAttrLabel[row].text = label;
        textMainAttrValue[row].text = value;
        textMainAttrAdd[row].text = addition;
    }
}
