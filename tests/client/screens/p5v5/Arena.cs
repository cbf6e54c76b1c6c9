namespace ClientTests;

/// <summary>A player on the page of five against five.</summary>
internal static class Arena
{
    internal static DataP5v5Fleet fleet => QXWorldData.p5v5Fleets.Get(1)!;

    /// <summary>He has five designs, and these of them in his fleet.</summary>
    internal static void Open(int[] ships, Action<Json>? prepare = null) => Lobby.Open("P5v5", prepare: role =>
    {
        Admiral.Prepare(role);
        Arm(role, ships);
        prepare?.Invoke(role);
    });

    internal static void Arm(Json role, int[] ships)
    {
        Admiral.AddDesign(role, 3, "MF_Lancer", "Lance");
        Admiral.AddDesign(role, 4, "MF_Bastion", "Rampart");
        Admiral.AddDesign(role, 5, "MF_Titan", "Goliath");
        role.Field("p5v5Fleets").items[0].Set("c", ships.ToJson());
    }

    /// <summary>Rivals have attacked his fleet while he was away.</summary>
    internal static void Raided(Json role)
    {
        role.Field("p5v5Fleets").items[0].Set("u", true);
        role.Set(Server.RivalRaids.reckonedUntil, DateTime.Now.AddDays(-1).ToTimestamp());
    }

    internal static void Attack()
    {
        Finger.Click("P5v5/Attack");
        Finger.WaitUntil(() => QXBattleP5v5Main.instance != null && QXBattle.initBattleOK);
        Finger.Run(1);
    }

    /// <summary>Ends the battle, and waits until it has been counted.</summary>
    internal static void End(bool isWon, bool losesReport = false)
    {
        if (isWon) QXBattleP5v5Main.instance!.safeBox.GameWin(0);
        else QXBattleP5v5Main.instance!.GameLose(0);
        Finger.WaitUntil(() => fleet.battlePlayState > 1);
        // The report would leave in the next frame.
        if (losesReport) Session.Relogin();
    }

    internal static void AwaitResultBox()
    {
        Finger.WaitUntil(() => QXBattleP5v5Main.instance == null && Finger.Sees("MessageBoxP5v5Result/Record"));
        Lobby.Settle();
    }

    /// <summary>A whole battle, up to the result box on the page.</summary>
    internal static void Fight(bool isWon)
    {
        Attack();
        End(isWon);
        AwaitResultBox();
    }

    internal static void CloseResultBox() => Finger.Click("MessageBoxP5v5Result/Close");

    /// <summary>The server takes him for so far behind that every opponent is too much for him.</summary>
    internal static void LeaveWithoutEquals()
    {
        var role = Session.server.roles.Find(DataUser.instance!.id)!;
        role.data.Field("playerBase").Set("level", -10);
        Session.server.roles.Save(role);
    }

    /// <summary>Uses up so many of the day's attacks, also bought ones.</summary>
    internal static Action<Json> HasAttacked(int times, int bills) => role =>
    {
        var stored = role.Field("p5v5Fleets").items[0];
        stored.Set("t", DateTime.Now.AddDays(1).ToJson());
        stored.Set("b", ConfigP5v5._.DailyBattleCount - times);
        role.Field("account").Set("billStr", $"{bills}");
    };
}
