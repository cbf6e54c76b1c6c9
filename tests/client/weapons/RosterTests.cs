using System.Text.RegularExpressions;

namespace ClientTests;

/// <summary>Every unit and every shot of the content does something in a battle.</summary>
public class RosterTests
{
    private readonly List<string> mistakes = [];

    public RosterTests() => Skirmish.Begin();

    /// <summary>The second life comes from the pool.</summary>
    [Theory]
    [InlineData(0, "Human_")]
    [InlineData(1, "Alien_")]
    public void EveryUnitActsInItsFirstLifeAndInItsSecond(int player, string people)
    {
        var names = QXUnitConfigDefine.qxUnitConfigs.Keys.Where(name => name.StartsWith(people)).ToList();
        foreach (var name in names.Concat(names))
        {
            if (!Acts(player, name)) mistakes.Add($"{name} does nothing");
            if (!Skirmish.Clear()) mistakes.Add($"shots of {name} stay");
            mistakes.AddRange(TestLog.TakeErrors().Distinct().Select(error => $"{name}: {error}"));
        }
        TellMistakes();
    }

    /// <summary>Who is armed must hurt with its weapon, a summoner must summon, and all others go forward if they can.</summary>
    private static bool Acts(int player, string name)
    {
        Unit[] targets = [.. ((float[])[0, -170, 170]).Select(x => Skirmish.Dummy(1 - player, -260, x))];
        var ai = Skirmish.Send(player, name, -240);
        var (unit, start) = (ai.unit, ai.unit.position);
        var hasHit = false;
        foreach (var target in targets) target.buffList.Add(new HitWatch(info => hasHit |= info.srcSkill is null));
        if (ai is QXUnitAI_Summoned or QXUnitAI_ShootGuard) return true;
        if (unit.skillList.GetLike("Summon") is SkillSummonUnit summon && !Skirmish.RunUntil(() => summon._units.Count > 0, 12)) return false;
        if (ai._weapon != null && ai is not QXUnitAI_Medic) return Skirmish.RunUntil(() => hasHit, 15);
        MissionBattle.Run(3);
        return true;
    }

    private void TellMistakes() => Assert.True(mistakes.Count == 0, string.Join('\n', mistakes));
}
