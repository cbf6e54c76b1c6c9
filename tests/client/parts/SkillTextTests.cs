/*
 * Checks the texts made for a skill: its name line, its description, the details below it, its
 * cooldown and its gain per star. The constructor loads one skill, Laser, and a small set of
 * words, and each test then makes a SkillInfo on a VirtualPartProperty, which supplies level and
 * star without a real part. Numbers come from the skill's table and words from the loaded texts,
 * so a change to either changes the expected strings.
 */
namespace ClientTests;

public class SkillTextTests
{
    public SkillTextTests()
    {
        PartTables.Begin();
        PartTables.LoadGrowth();
        PartTables.LoadSkills(("Laser", """
            <Skill><Generic category="Damage" cooldown="10" duration="2" minCooldown="1"/><Target castDistance="300"/>
              <AttrBase attack="50" slow="5"/><AttrLevelUp attack="10"/><AttrStarUp slow="1"/><AttrLimit slow="6"/></Skill>
            """));
        PartTables.LoadTexts(
            """
            <Default><LevelText>L{0}</LevelText><StarText>S{0}</StarText><Second>{0}s</Second>
              <UnknownSkillName>?</UnknownSkillName></Default>
            <SkillCategory><Damage>Attack</Damage></SkillCategory><SkillText><SkillAttr>Values</SkillAttr>
              <SkillAttrGain>Gains</SkillAttrGain></SkillText>
            <SkillAttrAddType><Char>Trait</Char><Limit>Limit</Limit></SkillAttrAddType><DamageType><Normal>Plain</Normal></DamageType>
            <CharRemark><StarUpUnlock>Stars</StarUpUnlock><StarUpUnlockStarCount>{0}</StarUpUnlockStarCount></CharRemark>
            """,
            """
            <Skill><Laser>Ray</Laser></Skill><SkillDesc><Laser>Hits for {attack:N0}, slows by {slow:%}</Laser></SkillDesc>
            <SkillAttr><attack>Hit</attack><slow>Slow</slow><duration>Lasts</duration><cooldown>Waits</cooldown>
              <castDistance>Reach</castDistance><cooldownReducePoint>Haste</cooldownReducePoint></SkillAttr>
            <Attribute><DamageType>Damage</DamageType></Attribute>
            """);
    }

    [Theory]
    [InlineData("Fix", 1, "Ray [Attack]+3 L8 S2")]
    [InlineData("StarUpUnlock.5", 2, "<size=28>Stars(5)</size>\nRay [Attack]+3 L8 S2")]
    public void ASkillIsNamedWithItsLevelAndOrigin(string remark, int remarkMode, string text)
    {
        var part = new VirtualPartProperty(5, 2);
        // Part level 5 and the 3 added levels show as L8, with the added part repeated as +3. Mode
        // 2 puts the origin on a line above, with the 5 taken from the end of the remark.
        Assert.Equal(text, new SkillInfo("Laser", part, 3, 0, 1, remark).ToNameText(remarkMode, false, false, true, 1));
        // An unknown skill gives the placeholder alone, whatever the remark and mode, and logs the
        // failed lookup.
        Assert.Equal("?", new SkillInfo("Unknown", part, 3, 0, 1, remark).ToNameText(remarkMode, false, false, true, 1));
        TestLog.Expect("Get skill info fail: Unknown");
    }

    [Fact]
    public void ADescriptionShowsPresentNumbersAndTheDetailsTheRest()
    {
        var skill = new SkillInfo("Laser", new VirtualPartProperty(3, 2), 0, 0, -1, "Fix")
        {
            attrAddPercentChar = 50,
            cdReducePointChar = 100
        };
        var text = skill.ToInfoText(true, out var details, false, 0, false, false, false, 0);
        // Two levels and two stars, each worth half a level, make 80; traits add the half.
        Assert.Equal("Hits for 120(+40), slows by 6%", KestLog.PureText(text));
        // Attack and slow already stand in the description, so Values lists the rest. 100 haste
        // points halve the cooldown of 10 to 5, well above the minCooldown of 1.
        Assert.Equal("""
            Values
            Haste 100 (-50%)
            Waits 5(-5)s
            Lasts 2s
            Reach 300
            Damage Plain

            Gains
            Trait[+50%] Hit+40
            Limit Slow:6%
            """, KestLog.PureText(details));
        Assert.Equal("5(-5)s", KestLog.PureText(skill.ToCDText(false, "")));
        Assert.Equal("Hit +5\nSlow +2%\n", skill.ToAttrStarUpText());
    }
}
