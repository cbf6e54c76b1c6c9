/*
 * Brings the ship editor into the states that are to be pictured, one for each sample method.
 * Open, Drag, Tap and the ships and parts used here come in through the static import of
 * Shipwright. A sample ends without closing anything, since the screen it leaves behind is the
 * result. Samples of spare parts first fill the role through Quartermaster, and those of the
 * largest ship go through OpenLargest, which refits it before the editor opens.
 */
using static ClientTests.Shipwright;

namespace ClientTests;

internal static class EditorSamples
{
    /// <summary>
    /// Each entry names a slot and the part to put in it, joined by an equals sign. The slots have
    /// to exist on the MF_Titan frame that OpenLargest uses.
    /// </summary>
    private static readonly string[] armed =
    [
        "Cannon1=Railgun", "Cannon2=BeamCannon", "Cannon3=TorpedoTube", "Gun1=Gatling", "Gun2=PulseLaser", "Gun3=FlakGun", "Gun6=RocketPod",
        "Shield1=HeavyShield", "ArmorLeft=SlabLeft", "Module1=Reactor", "Skill1=MissileFan",
    ];

    [Sample]
    private static void Overview() => Open();

    [Sample]
    private static void Weapons() => Open("Weapon", prepare: Quartermaster.AddAllKinds);

    /// <summary>
    /// The part is lifted and never dropped, so the picture catches it in mid-air.
    /// </summary>
    [Sample]
    private static void Dragging()
    {
        Open("Weapon");
        Finger.Run(3);
        Lift(spareGun, new Vector2(330, 900));
        Finger.Run(0.3f);
    }

    /// <summary>
    /// The 40 that begins the added part's record is the number by which Drag then picks it up.
    /// </summary>
    [Sample]
    private static void Refused()
    {
        Open("Weapon", prepare: role => Quartermaster.Add(role, "40|Gun|1|1|20|0|0||"));
        Drag(40, Frame("Gun1"));
    }

    [Sample]
    private static void Defence() => Open("Armor", prepare: Quartermaster.AddAllKinds);

    [Sample]
    private static void ModulesWithoutSpares() => Open("Module");

    [Sample]
    private static void FittedPart()
    {
        Open("Weapon");
        Tap(fittedCannon);
    }

    [Sample]
    private static void Filter()
    {
        Open("ModuleSkill", prepare: Quartermaster.AddAllKinds);
        Quartermaster.Click("Qualities/Handle");
    }

    [Sample]
    private static void Renaming()
    {
        Open();
        Finger.Click("Rename");
    }

    [Sample]
    private static void LargestOverview() => OpenLargest("");

    [Sample]
    private static void LargestWeapons() => OpenLargest("Weapon");

    [Sample]
    private static void LargestDefence() => OpenLargest("Armor");

    [Sample]
    private static void LargestModules() => OpenLargest("Module");

    /// <summary>
    /// The three zeros empty the places of the fleet in use, which would otherwise still point to
    /// designs that the role no longer has.
    /// </summary>
    [Sample]
    private static void NoShip()
    {
        Lobby.Open("UnitEditor", prepare: role =>
        {
            role.Set("customUnits", Json.Parse("[]"));
            role.Set("parts", Json.Parse("[]"));
            role.Field("fleetInUse").Set("customUnits", new[] { 0, 0, 0 }.ToJson());
            role.Field("userState").Set("tutorial", Json.Parse("[]"));
        });
        // The guide calls such a player to his first battle, and would cover the page.
        KestUIGuide.instance!.mainPanel.SetActive(false);
    }

    /// <summary>
    /// This page takes its ship from the data passed to it, the player and the ship's number, so it
    /// is entered directly and not through Open.
    /// </summary>
    [Sample]
    private static void View()
    {
        TestGame.Start(prepare: Prepare);
        Lobby.Enter("UnitView", data: new object[] { QXWorldData.player, vanguard });
    }

    [Sample]
    private static void ViewOfWeapons()
    {
        View();
        Choose("Weapon");
    }

    private static void OpenLargest(string layer) => Open(layer, colossus, role => Refit(role, "MF_Titan", armed));
}
