/*
 * Checks models built from a record, a template and effect styles that are all written here as
 * text. The constructor loads them through Looks and then reads the records, after which Make
 * creates a model of the one prefab, SimpleUnit/Probe. The tests play its effects, animations and
 * combinations by name, pass frames with Looks.Run and look at the renderers, animators and
 * particles. The numbers they expect come from the three constants, so a change there has to be
 * followed through the tests.
 */
namespace ClientTests;

public class ModelTests
{
    /// <summary>
    /// Nod names no animator and plays on the root's, while Spin names Dish. Charge has a
    /// referenceDuration of 4 and a requireDuration of 2, so it plays at double speed. The skin
    /// Green has an Aura of its own under the same name as the model's. Of the two combinations
    /// only Timed has a point of its own.
    /// </summary>
    private const string record = """
        <Model>
          <ModelBasic prefab="SimpleUnit/Probe"/>
          <AnimList>
            <Anim name="Nod" parameter="Nod" execTimePoint="0.4"/>
            <Anim name="Spin" animator="Dish" parameter="Turn" type="Loop" execTimePoint="0"/>
            <Anim name="Digits" isSpriteAnim="true" type="Loop" execTimePoint="0"/>
          </AnimList>
          <SkinList>
            <Skin name="Green"><EffectList><Effect name="Aura" effectType="Halo" color="00FF00FF"/></EffectList></Skin>
          </SkinList>
          <EffectList>
            <Effect name="Aura" effectType="Halo"/>
            <Effect name="Charge" effectType="Charge" pointOn="Tip" referenceDuration="4" requireDuration="2" execTimePoint="0.5"/>
            <Effect name="Late" effectType="Charge" referenceDuration="2" execTimePoint="3"/>
            <Effect name="Unseen" effectType="Charge" effectName="NONE"/>
            <Effect name="Fade" effectType="Fade"/>
            <Effect name="Hologram" effectType="Hologram" referenceDuration="3"/>
          </EffectList>
          <UseCombinList>
            <UseCombin name="Both">
              <Item><type>Effect</type><name>Charge</name></Item>
              <Item><type>Anim</type><name>Spin</name></Item>
            </UseCombin>
            <UseCombin name="Timed">
              <execTimePoint>0.2</execTimePoint>
              <Item><type>Effect</type><name>Charge</name></Item>
            </UseCombin>
          </UseCombinList>
        </Model>
        """;

    /// <summary>
    /// The collider of 60 by 80 has a half diagonal of 50, the model's radius at scale 1.
    /// FlameMain3 already has a child, so it gets no flame.
    /// </summary>
    private const string template = """
        Probe | SpriteRenderer | SpriteColor | BoxCollider size=60,80
        | Animator clips=[{name=Nod tracks=[{target=&Tip y=0:0,1:10}]}]
            Tip
            Dish tag=ModelSub | SpriteRenderer | SpriteAnim animName=Digits sprites=[GUI/CommonIcon/None]
            | Animator clips=[{name=Turn tracks=[{target=&Dish angle=0:0,1:90}]}]
            FlameMain1
            FlameMain2_Blue
            FlameMain3
                Taken
            FlameLeft
        """;

    /// <summary>
    /// Halo is the only style with the mode Always that an effect in the record uses, so Aura is
    /// the one effect a new model carries without being asked.
    /// </summary>
    private const string styles = """
        <Style>
          <Halo value="Effect/Halo" mode="Always"/>
          <Charge value="Effect/Charge" mode="PlayOneTime"/>
          <Fade value="Effect/Fade" mode="PlayOneTime"/>
          <Hologram value="Effect/Hologram" mode="PlayOneTime"/>
          <Flame value="Effect/Flame" mode="Always"/>
          <Flame_Blue value="Effect/Flame" mode="Always" color="0000FFFF"/>
        </Style>
        """;

    public ModelTests()
    {
        Looks.Load(
            ("Data/Info/Model/SimpleUnit/Probe.xml", record), ("Model/SimpleUnit/Probe.template", template),
            ("Data/Define/EffectStyle/basic_human.xml", styles),
            ("Model/Effect/Charge.template", "Charge | ParticleSystem playOnEnable=false | PS2EffectPlay"),
            ("Model/Effect/Fade.template", "Fade | EffectModelAppear_Fade ps=&Ring\n Ring scale=3 | ParticleSystem"),
            ("Model/Effect/Hologram.template", "Hologram | EffectModelAppear_UltimateHologram materialEffect=Material/Hologram"),
            ("Model/Effect/Flame.template",
                "Flame | Flame2Effect spriteCore=&Core spriteGlow=&Glow alphaTrans\n Core | SpriteRenderer\n Glow | SpriteRenderer"));
        // The records are read from the opened content, so this has to follow Looks.Load.
        Assert.True(InfoModel.Init());
        BattleTimer.Create(null);
    }

    private static Model Make(float scale = 0, string skin = "") => Model.CreateModel("SimpleUnit/Probe", 0, default, scale, skin);

    /// <summary>
    /// A scale of -1 gives the same radius as 1, and an unknown skin leaves the model's own Aura,
    /// which has no green.
    /// </summary>
    [Theory]
    [InlineData(-1, "", 50, 0)]
    [InlineData(2, "Green", 100, 1)]
    [InlineData(1, "Unknown", 50, 0)]
    public void AModelTakesItsSizeItsSideAndItsSkin(float scale, string skin, float radius, float green)
    {
        var model = Make(scale, skin);
        Assert.Equal((radius, radius * 0.707f, Looks.side),
            (model.boundRadius, model.boundRadius2, model.sceneObject.Get<SpriteRenderer>()!.color));
        Assert.Equal(["Dish", "Probe"], model.GetModelSpriteRendererArray().Select(sprite => sprite.name));
        // The Aura of the skin takes the place of the model's; two of them would fail here.
        var aura = Assert.Single(model.effectOnChildren!)!.sceneObject;
        Assert.Equal(green, aura.Get<SpriteRenderer>()!.color.g);
        model.EnableEffect(false);
        Assert.False(aura.activeSelf);
    }

    /// <summary>
    /// The times are real seconds. Charge calls back at 1, half of its requireDuration of 2. Late
    /// calls back at 2, its whole referenceDuration, though its point of 3 lies beyond that. Both
    /// has no point of its own and follows Charge, not Spin, whose point is 0. An unknown name
    /// calls back at once, and an effect named NONE does not call back.
    /// </summary>
    [Theory]
    [InlineData("effect", "Charge", 1f)]
    [InlineData("effect", "Late", 2f)]
    [InlineData("effect", "Unknown", 0f)]
    [InlineData("effect", "Unseen", null)]
    [InlineData("animation", "Nod", 0.4f)]
    [InlineData("animation", "Unknown", 0f)]
    [InlineData("combination", "Both", 1f)]
    [InlineData("combination", "Timed", 0.2f)]
    public void WhatIsPlayedCallsBackOnceAtItsPointUnlessTheModelIsFreed(string kind, string name, float? realSeconds)
    {
        // At double speed a callback timed by the game clock would come after half the expected
        // real time.
        Time.scale = 2;
        var (model, calls) = (Make(), new List<float>());
        Use();
        Looks.Run(3);
        Assert.Equal(realSeconds is null ? 0 : 1, calls.Count);
        // Without a call both sides are 0, so for Unseen the count above is the real check. The
        // tolerance of 0.06 covers two frames of 1/40 s.
        Assert.Equal(realSeconds ?? 0, calls.FirstOrDefault(), 0.06f);

        Use();
        // An unknown name has already called back inside Use, so the list is emptied after it and
        // before the model is freed.
        calls.Clear();
        model.Free();
        Looks.Run(3);
        Assert.Empty(calls);

        void Use()
        {
            var note = () => calls.Add(Time.unscaledNow);
            if (kind == "effect") model.UseEffect(name, "", note);
            else if (kind == "animation") model.UseAnim(name, note);
            else model.UseCombin(name, note);
        }
    }

    [Fact]
    public void RecordsReachTheirOwnPointsAndAnimators()
    {
        var model = Make();
        model.UseCombin("Both", null);
        model.UseAnim("Digits", null);
        var particles = model.FindPoint("Tip").GetInChildren<ParticleSystem>()!;
        // The particle system does not play on its own, so emitting shows that the effect started
        // it. The speed is 4 / 2.
        Assert.Equal((true, 2), (particles.isEmitting, particles.simulationSpeed));
        Looks.Run(3);
        // The root's animator comes first and Dish's second. Turn still plays after 3 s because
        // Spin loops.
        Assert.Equal(["", "Turn"], model.animators.Select(animator => animator.playing));
        Assert.True(model.IsSpriteAnimPlaying());

        model.UseCombinStop("Both");
        model.UseAnimStop("Digits");
        model.UseAnim("Nod", null);
        Assert.Equal(["Nod", ""], model.animators.Select(animator => animator.playing));
        Assert.False(model.IsSpriteAnimPlaying());
    }

    [Fact]
    public void AShipFadesInAndIsWholeAlsoWhenThatIsBrokenOff()
    {
        var model = Make(scale: 4);
        var hull = model.sceneObject.Get<SpriteRenderer>()!;
        var fade = (EffectModelAppear)model.UseEffect("Fade", "", null)!;
        // The hull is invisible from the moment of the call, before any frame. The Ring's scale of
        // 3 is doubled for a model of scale 4.
        Assert.Equal((0, 6), (hull.color.a, fade.ps!.sceneObject.localScale.x));
        Looks.Run(1.1f);
        Assert.Equal((1, false), (hull.color.a, fade.sceneObject.activeSelf));

        fade.Play("");
        Looks.Run(0.2f);
        // Switching the ship off in the middle of the fade must give the hull its full alpha back,
        // or it would return half transparent.
        model.sceneObject.SetActive(false);
        Assert.Equal(1, hull.color.a);
    }

    /// <summary>
    /// The game clock stands still throughout, so progress can only come from real time. The
    /// inactive ship must get its look back as well.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AHologramGivesTheShipItsOwnLookBackInRealTime(bool isSeen)
    {
        Time.scale = 0;
        var model = Make();
        model.sceneObject.SetActive(isSeen);
        var hull = model.sceneObject.Get<SpriteRenderer>()!;
        hull.material = Material.additive;
        model.UseEffect("Hologram", "", null);
        Looks.Run(2.5f);
        // The second use comes before the first has ended at 3 s and starts it over. The hull
        // wears the hologram material at this point, so that must not be remembered as the ship's
        // own.
        model.UseEffect("Hologram", "", null);
        Assert.Equal((1, 20), (hull.material.GetFloat("_HologramFade"), hull.material.GetFloat("_HalftoneFade")));
        Looks.Run(1.9f);
        Assert.Equal(1, hull.material.GetFloat("_HologramFade"));
        Assert.InRange(hull.material.GetFloat("_HalftoneFade"), 1, 10);
        // This brings the second run to 3.1 s, just past its duration of 3.
        Looks.Run(1.2f);
        Assert.Same(Material.additive, hull.material);
    }

    [Fact]
    public void FlamesGrowBurnAndShrinkInTheirGroups()
    {
        var (model, flames) = (Make(), new FlameCtrl());
        flames.AddEffect(model.sceneObject, 0, model);
        // FlameMain1 and FlameMain2_Blue make up the first group and FlameLeft the third.
        Assert.Equal([2, 0, 1, 0], flames.flameEffects.Select(group => group.Count));
        // The second main flame is the one whose suffix selects the style Flame_Blue, hence the
        // blue glow.
        var flame = (Flame2Effect)flames.flameEffects[FlameCtrl.MAIN][1];
        var core = flame.spriteCore;
        Assert.Equal(new Color(0, 0, 1), flame.spriteGlow.color);

        flames.Start(FlameCtrl.MAIN);
        Looks.Run(0.25f);
        Assert.Equal(0.5f, core.sceneObject.localScale.y, 0.06f);
        // Stop puts the flame out without a frame, while Shutdown below lets it shrink first.
        flames.Stop(FlameCtrl.MAIN);
        Assert.False(flame.sceneObject.activeSelf);

        flames.Start(FlameCtrl.MAIN);
        Looks.Run(0.8f);
        // A burning flame flickers, so its length and alpha are checked against ranges.
        Assert.InRange(core.sceneObject.localScale.y, 1.05f, 1.2f);
        Assert.InRange(core.material!.GetFloat("_Alpha"), 0.4f, 0.75f);
        Assert.False(flames.flameEffects[FlameCtrl.LEFT][0].sceneObject.activeSelf);
        flames.Shutdown(FlameCtrl.MAIN);
        // Growing and shrinking both reach about half the length in 0.25 s, and after 0.55 s the
        // flame is gone.
        Looks.Run(0.25f);
        Assert.InRange(core.sceneObject.localScale.y, 0.45f, 0.65f);
        Looks.Run(0.3f);
        Assert.False(flame.sceneObject.activeSelf);
    }
}
