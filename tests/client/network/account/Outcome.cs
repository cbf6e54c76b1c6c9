using System.Diagnostics;

namespace ClientTests;

/// <summary>Waits for servers while hardly any game time passes, so that no timer of the game runs out on a slow machine.</summary>
internal static class Outcome
{
    internal static int Of(IKestRequest request)
    {
        Until(() => request.isRsp);
        return request.rspCode;
    }

    internal static void Until(Func<bool> isSo)
    {
        for (var clock = Stopwatch.StartNew(); !isSo(); Thread.Sleep(1))
        {
            Assert.True(clock.Elapsed < Finger.patience, "No answer came");
            Engine.Frame(0.00001f);
        }
    }
}
