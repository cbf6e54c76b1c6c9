namespace Game;

/// <summary>One of the enemy's units in the box before a battle; a tap tells more about it.</summary>
public sealed class QXMissionComptuerUnitIcon : Component
{
    private const string bossMark = "_Boss";
    private const float popupDistance = 20;

    public QX2GenericSource? source { get; private set; }

    protected override void OnCreate() => sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);

    public void InitFromMission(int missionId, int idx)
    {
        var difficulty = QXUtils.GetChosenDifficulty(QXUtils.GetChapterId(missionId));
        Show(QXMissionDefine.Get(QXGameMode.Mission, missionId, difficulty).units[idx]);
    }

    /// <summary>Both halves of the enemy can be of the same gang, whose ships then show once.</summary>
    public void InitFromPirate(int missionId, int idx)
    {
        var units = QXMissionDefine.Get(QXGameMode.Pirate, missionId, 0).units;
        Show(units[idx]);
        if (units.Take(idx).Any(unit => unit.name == units[idx].name)) sceneObject.SetActive(false);
    }

    private void Show(DataGenericUnit slot)
    {
        sceneObject.SetActive(!QXMissionList.Mission.IsEmpty(slot));
        if (!sceneObject.activeSelf) return;
        var owner = OwnerOf(slot);
        source = QXUnitConfigDefine.Has(slot.name)
            ? new QX2GenericSource(ModelExhibitNode.nodeInvisible, owner, GenericType.Unit, slot.name)
            : new QX2GenericSource(ModelExhibitNode.nodeInvisible, owner, PrefabOf(slot.name));
        InfoWidget.Show(sceneObject, source);
    }

    /// <summary>Nobody but for this unit, whose level tells how strong it is.</summary>
    private static PlayerData OwnerOf(DataGenericUnit slot)
    {
        var owner = new PlayerData();
        owner.LoadNone();
        owner.units = new DataGenericUnitList(PlayerType.Computer);
        owner.units.AddInList(new DataGenericUnitEx(PlayerType.Computer) { name = slot.name, level = slot.level, star = slot.star });
        return owner;
    }

    /// <summary>A human boss is described by the ship that it is built on.</summary>
    private static string PrefabOf(string unit) =>
        unit.StartsWith("Human_", StringComparison.Ordinal) && unit.EndsWith(bossMark, StringComparison.Ordinal)
            ? unit[..^bossMark.Length]
            : unit;

    public void OnClick()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        if (source is null) return;
        var window = source.type == GenericType.PrefabUnit ? "PopupComputerPrefabUnitInfoWindow" : "PopupComputerUnitInfoWindow";
        var icon = sceneObject.uiRect!;
        var isUpper = KestPopupWindowHelper.IsUpperOrLower(icon);
        var point = KestPopupWindowHelper.GetPopupScreenPoint(icon, new Vector2(0, isUpper ? -1 : 1), popupDistance);
        InfoPopup.Open(this, window, point, isUpper)?.GetInChildren<QX2GenericInfoMainPanel>()!.Show(source, null);
    }
}
