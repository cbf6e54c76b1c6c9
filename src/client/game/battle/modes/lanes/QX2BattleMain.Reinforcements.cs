namespace Game;

/// <content>The ships that talent techs promise; scripts send them.</content>
public partial class QX2BattleMain
{
    /// <summary>Two kinds of ships, and how many of each come on a lane.</summary>
    public sealed class TalentTechReinforceUnitInfo(string name1, string name2, int count)
    {
        public readonly DataGenericUnit info1 = new() { name = name1 };
        public readonly DataGenericUnit info2 = new() { name = name2 };
        public int count1 = count;
        public int count2 = count;
    }

    public readonly TalentTechReinforceUnitInfo talentTechReinforceUnitInfo1 = new("Human_Rogue", "Human_Flash", 6);
    public readonly TalentTechReinforceUnitInfo talentTechReinforceUnitInfo2 = new("Human_Medic", "Human_Cruiser", 2);
    public readonly TalentTechReinforceUnitInfo talentTechReinforceUnitInfo3 = new("Human_Factory", "Human_Guard", 1);

    /// <summary>Scripts may call it; the battle sends none of these ships by itself.</summary>
    public void CreateTalentTechReinforceUnits() { }

    /// <summary>Makes and frees them one a frame, so that their first coming doesn't stall the battle.</summary>
    public IEnumerator<Wait> PrecreateTalenetTechReinforceUnits(TalentTechReinforceUnitInfo info)
    {
        var first = Enumerable.Repeat(info.info1, info.count1 * chlCount);
        var second = Enumerable.Repeat(info.info2, info.count2 * chlCount);
        foreach (var ship in first.Concat(second))
        {
            var unit = _PrecreateUnit(0, ship);
            yield return Wait.frame;
            unit.Living()?.ForceFree();
        }
    }

    /// <summary>A unit with its AI of which the battle knows nothing.</summary>
    public Unit? _PrecreateUnit(int playerId, DataGenericUnit info)
    {
        if (MakeSimple(playerId, info) is not { } unit) return null;
        unit.channel = 0;
        QXUnitAI.Create(unit, RoleOf(info.name).ai);
        return unit;
    }
}
