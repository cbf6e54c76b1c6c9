/*
 * Draws one fleet of whichever player is given to Init, so it serves the player's own fleet as
 * well as an opponent's. OnCreate puts a card into each slot, and Init then fills the texts and
 * cards. The cards get _SetScore and OnDriverWindowOpenOrClose as callbacks, through which they
 * reach this panel and the page.
 */
namespace Game;

/// <summary>The ships, name, score and tonnage of any player's fleet of five against five.</summary>
public class QXP5v5FleetInfoPanel : Component
{
    /// <summary>Has a child for each slot of a fleet.</summary>
    [Authored] public SceneObject? slotsNode;

    [Authored] public SceneObject prefabUnitGridButton = null!;
    [Authored] public Text? textFleetName;
    [Authored] public Text? textScoreValue;
    [Authored] public Text? textTotalTonnage;

    private readonly List<GenericUnitGridButton> gridButtons = [];
    private PlayerData player = null!;
    private int fleetId;

    /// <summary>
    /// Looked up again at each use. It needs a call of Init first and a player who has this fleet,
    /// as the ! marks check nothing at run time.
    /// </summary>
    private DataP5v5Fleet fleet => player.p5v5Fleets!.Get(fleetId)!;

    protected override void OnCreate()
    {
        if (slotsNode == null) return;
        // With too few slots no card is made; ShowShips then has nothing to walk, while the texts
        // still work.
        if (slotsNode.children.Count < DataP5v5Fleet.SlotCount)
        {
            EngineLog.Error("QXP5v5FleetInfoPanel: slotsNode.childCount < 6");
            return;
        }
        foreach (var slot in slotsNode.children)
        {
            var card = SceneObject.Instantiate(prefabUnitGridButton, slot);
            card.uiRect!.Fill();
            gridButtons.Add(card.Get<GenericUnitGridButton>()!);
        }
    }

    public virtual void Init(int fleetId, PlayerData player)
    {
        (this.fleetId, this.player) = (fleetId, player);
        if (textTotalTonnage != null) textTotalTonnage.text = TonnageText(fleet.GetCurTotalTonnage(player), fleet.tonnageLimit);
        if (textFleetName != null) textFleetName.text = QXUtils.GetP5v5FleetName(fleetId, player);
        // Ids below 1 are free slots. Without them [7, 0, 9] becomes [7, 9] and takes the first
        // two cards.
        ShowShips(fleet.customUnits.FindAll(id => id > 0));
        _SetScore();
    }

    public void _SetScore()
    {
        if (textScoreValue != null) textScoreValue.text = Numbers.Text(fleet.GetScore(player, useCache: false));
    }

    public void OnDriverWindowOpenOrClose(bool open) => QXP5v5Page.instance!.OnDriverWindowOpenOrClose(open);

    internal static string TonnageText(int total, int limit) =>
        $"{KestLocalization.Get("TotalTonnage")} {Numbers.Text(total)}/{Numbers.Text(limit)}";

    /// <summary>Ships close up, and only an empty fleet shows its free slots.</summary>
    private void ShowShips(List<int> ships)
    {
        foreach (var (place, card) in gridButtons.Index())
        {
            var isFilled = place < ships.Count;
            // The slot itself is switched, not just its card: two ships leave places 0 and 1
            // visible, no ships leave all of them.
            card.sceneObject.parent!.SetActive(isFilled || ships.Count == 0);
            if (isFilled) card.Show(player.sourceList!.GetCustomUnitSource(ships[place]), false, _SetScore, OnDriverWindowOpenOrClose);
            else card.ShowEmpty();
        }
    }
}
