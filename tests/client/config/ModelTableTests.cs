/*
 * Gives small tables, written out in each test, to the readers of effect styles, models, model
 * styles and factions, and checks both what they make of them and what they log. The constructor
 * restarts the engine and creates the resource manager for each test. A test then opens its
 * content, calls the table's Init and only after that looks entries up. Errors are part of the
 * expected result, so it matters between which lookups a test takes them.
 */
namespace ClientTests.Config;

public class ModelTableTests
{
    public ModelTableTests()
    {
        Engine.Restart(3);
        KestResourceManager.Create_Resources(null);
    }

    [Fact]
    public void EffectsLookFinerAtHighQuality()
    {
        Content.Open(
            ("Model/Fx/Spark.template", "Spark"), ("Model/Fx/Flash.template", "Flash"),
            ("Data/Define/EffectStyle/basic_default.xml",
                "<Style><Hit value='Fx/Spark' mode='OneOffLoop'/><Gone value='Fx/None'/><Off value='NONE'/></Style>"),
            ("Data/Define/EffectStyle/high_Human.xml",
                "<Style><!-- finer --><Hit value='Fx/Flash' scale='2'/><Hit_LOOK2 value='NONE'/></Style>"));
        Assert.True(DefineEffectStyle.Init(true));
        Assert.Equal(2, TestLog.TakeErrors().Length);
        // Human has a high quality file, whose Hit replaces the basic one: Flash at scale 2. Alien
        // has none and falls back on basic_default, where Hit is Spark and the mode OneOffLoop
        // makes it recyclable.
        Assert.Equal(("Flash", 2f),
            (DefineEffectStyle.Get(Style.Human, "Hit")!.protoType!.name, DefineEffectStyle.Get(Style.Human, "Hit")!.scale));
        Assert.Equal(("Spark", true),
            (DefineEffectStyle.Get(Style.Alien, "Hit")!.protoType!.name, DefineEffectStyle.Get(Style.Alien, "Hit")!.recyclable));
        // A style that has the numbered look gives back its full name, and one without it gives an
        // empty text.
        Assert.Equal(("Hit_LOOK2", ""),
            (DefineEffectStyle.HasProtoLook(Style.Human, "Hit", 2), DefineEffectStyle.HasProtoLook(Style.Alien, "Hit", 2)));
        // Both give null, but for different reasons: NONE is an entry that shows nothing, while
        // Gone points to a template that isn't there, so asking for it logs that no style was
        // found.
        Assert.Null(new InfoEffect { effectType = "Off" }.GetEffectStyle(Style.Human));
        Assert.Null(DefineEffectStyle.Get(Style.Human, "Gone"));
        Assert.Equal("<Human><Gone> style no found", TestLog.TakeErrors()[^1]);
    }

    [Fact]
    public void StylesThatFailedHalfWayAreReadAnew()
    {
        const string file = "Data/Define/EffectStyle/basic_default.xml";
        Content.Open((file, "<Style><Off value='NONE'/><Off value='NONE'/></Style>"));
        // The second Off repeats the first, which breaks Init off halfway. The Init after it has
        // to read the new file and not stay with a half-filled table.
        Assert.Throws<ArgumentException>(() => DefineEffectStyle.Init(true));
        Content.Open((file, "<Style><Hit_Big value='NONE'/></Style>"));
        Assert.True(DefineEffectStyle.Init(true));
        // Type and name are joined with an underscore, so this asks for Hit_Big. That entry is
        // NONE, which is a valid answer and logs nothing.
        var effect = new InfoEffect { effectType = "Hit", effectName = "Big" };
        effect.GetEffectStyle(Style.Human);
        Assert.Empty(TestLog.TakeErrors());
        // The same object must look again once its name changes; if it kept its first answer, no
        // error for Hit_Small would come.
        effect.effectName = "Small";
        effect.GetEffectStyle(Style.Human);
        Assert.Equal("<Human><Hit_Small> style no found", Assert.Single(TestLog.TakeErrors()));
    }

    [Fact]
    public void ABadModelIsLeftOut()
    {
        Content.Open(
            ("Data/Info/Model/Bullet/Ark.xml", "<Model><ModelBasic prefab='Too/many/parts'/></Model>"),
            ("Data/Info/Model/SimpleUnit/Twice.xml", "<Model><AnimList><Anim name='A'/><Anim name='A'/></AnimList></Model>"),
            ("Data/Info/Model/MainFrame/Ark.xml", """
                <Model>
                  <AnimList><Anim name="Open"/></AnimList>
                  <SkinList><Skin name="Red" slot="1"><EffectList><Effect name="Glow"/></EffectList></Skin><Skin name="Blue"/></SkinList>
                  <UseCombinList><UseCombin name="Fire"><Item><type>Anim</type><name>Open</name>
                    <delay>0.5</delay></Item></UseCombin></UseCombinList>
                </Model>
                """));
        // One broken file doesn't fail the table: Twice, with two animations of one name, is
        // dropped, and the rest stays.
        Assert.True(InfoModel.Init());
        // A model goes by its folder and file name, so two files called Ark can stand side by
        // side.
        Assert.Equal(["Bullet/Ark", "MainFrame/Ark"], InfoModel.types);
        Assert.StartsWith("Info/Model/SimpleUnit/Twice has some error", TestLog.TakeErrors()[^1]);

        var hull = InfoModel.Get("MainFrame/Ark")!;
        var (skin, step) = (hull.infoSkinList.defaultSkin!, Assert.Single(hull.infoUseCombinList.Get("Fire")!.items));
        // Glow gives no scale, which reads as -1. Open gives no time either; its 0.5 comes from
        // the delay of the Fire step that names it.
        Assert.Equal(("Red", -1f, 0.5f), (skin.name, skin.infoEffectList.Get("Glow")!.scale, hull.infoAnimList.Get("Open")!.execTimePoint));
        Assert.Equal((InfoUseCombinItem.Type_Anim, "Open", 0.5f), (step.type, step.name, step.delay));
        Assert.Null(InfoModel.Get("Bullet/Ark")!.infoBasic.prefabType);
        Assert.EndsWith("model path is invalid:Too/many/parts", TestLog.TakeErrors()[^2]);
    }

    [Fact]
    public void AModelLooksAsItsArtStyleSays()
    {
        Content.Open(
            ("Data/Info/Model/Bullet/Bolt.xml", "<Model/>"), ("Data/Info/Model/Bullet/Drop.xml", "<Model/>"),
            ("Data/Define/ModelStyle/default.xml", "<ModelStyle><A source='Shot' model='Bullet/Bolt'/></ModelStyle>"),
            ("Data/Define/ModelStyle/Alien.xml", "<ModelStyle><A source='Shot' model='Bullet/Drop' scale='2'/></ModelStyle>"),
            ("Data/Define/ModelStyle/spritelook.xml", """
                <SpriteLookStyleList>
                  <SpriteLookStyle name="Old"><Item name="Gun" spriteLook="A"/><Item name="Gun" spriteLook="B"/></SpriteLookStyle>
                </SpriteLookStyleList>
                """));
        Assert.True(InfoModel.Init() && DefineModelStyle.Init());
        static (string?, float) Look(Style style, string name) =>
            (DefineModelStyle.Get(style, name).infoModel?.name, DefineModelStyle.Get(style, name).scale);
        // Human has no file of its own and gets the default Bolt, while Alien's file gives Drop at
        // scale 2. "Bullet/Drop" is no source in either style and is taken as the name of the
        // model itself, at scale 1. "?" is neither, so there is no model.
        Assert.Equal(
            [("Bullet/Bolt", 1), ("Bullet/Drop", 2), ("Bullet/Drop", 1), (null, 1)],
            [Look(Style.Human, "Shot"), Look(Style.Alien, "Shot"), Look(Style.Human, "Bullet/Drop"), Look(Style.Human, "?")]);
        // Look asks for each name twice, yet one error is expected, so a miss must not be logged
        // again when it is repeated.
        Assert.Equal("<Human><?> modelStyle no found", Assert.Single(TestLog.TakeErrors()));
        // Of two items with the same name the later one wins.
        Assert.Equal(("B", null), (DefineModelStyle.GetSpriteLook("Old", "Gun"), DefineModelStyle.GetSpriteLook("", "Gun")));
    }

    [Fact]
    public void FactionsGoByTheNumberOfTheirFile()
    {
        var hive = ("Data/Info/Faction/2.xml", "<Faction><Style>Alien</Style><MainColor>FF0000FF</MainColor><LightColor/></Faction>");
        Content.Open(hive);
        Assert.True(InfoFaction.Init());
        var faction = InfoFaction.factions![2];
        // The colour is written as red, green, blue and alpha, two hex digits each, so FF0000FF is
        // opaque red. An empty element leaves the default colour.
        Assert.Equal((Style.Alien, Color.red, default), (faction.style, faction.mainColor, faction.lightColor));

        // Unlike a bad model, one file whose name is no number fails the whole table: the good
        // faction 2 is gone too, and factions is null.
        Content.Open(hive, ("Data/Info/Faction/Pirates.xml", "<Faction/>"));
        Assert.False(InfoFaction.Init());
        Assert.Null(InfoFaction.factions);
        TestLog.Expect("InfoFaction Init fail");
    }
}
