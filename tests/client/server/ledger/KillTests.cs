using System.Diagnostics;

namespace ClientTests;

/// <summary>Game or server dies in the middle of a shopping spree.</summary>
public sealed class KillTests : IDisposable
{
    private const int purse = 1_000_000;

    private readonly TestServer server = new();
    private int acknowledged, sent;

    private static int tokens => QXWorldData.items[PlayerItemName.MoneyToken];

    public void Dispose()
    {
        Engine.Restart();
        server.Dispose();
    }

    [Fact]
    public void NothingAcknowledgedIsLostAndNothingIsGrantedTwice()
    {
        TestGame.Start(server: server, prepare: role => role["account"]!.Set("moneyStr", $"{purse}"));
        Session.lockstep = false;
        var dice = new Random(1);
        Action[] deaths = [KillServer, KillGame, KillGame, KillServer, KillGame, KillServer];
        foreach (var die in deaths)
        {
            Shop(dice.Next(1, 9));
            die();
            Session.Until(() => GameClient.isLoginOK && !GameClient.isInWaiting, step: 0.05f);
            Assert.InRange(tokens, acknowledged, sent);
            Assert.Equal(purse, QXWorldData.account.money + tokens);
            acknowledged = sent = tokens;
        }
        TestLog.TakeErrors();
    }

    /// <summary>Returns while purchases are still under way.</summary>
    private void Shop(int answers)
    {
        var enough = acknowledged + answers;
        for (; sent < enough + 3; sent++)
            DataAPI.Account_MoneyToToken(new(AccountType.Money, 1), new(PlayerItemName.MoneyToken, 1))!.AddRspSucc(_ => acknowledged++);
        Session.Until(() => acknowledged >= enough);
    }

    private void KillServer()
    {
        using (var process = Process.GetProcessById(server.process.processId)) process.Kill();
        Session.Until(() => GameClient.isLoginError);
    }

    /// <summary>To the server, a game that dies is a socket that is gone, and a new login that knows nothing of what was queued.</summary>
    private static void KillGame()
    {
        var address = QXWorldData.user.serverInfo!.mainURL;
        GameClient.Free();
        GameClient.Clear();
        GameClient.Init();
        GameClient.IOClient.Connect(new KestSocketIOCfg(), address);
        GameClient.Login();
    }
}
