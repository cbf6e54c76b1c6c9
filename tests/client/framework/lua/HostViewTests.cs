/*
 * Checks two helpers that scripts use on the host: comparing and converting enum members, and
 * sending messages through a KestHostLuaView. The constructor restarts the engine before each
 * test. Heard messages gather in a Listener's own text and complaints in TestLog, so a test can
 * tell a message that arrived from one that was refused.
 */
namespace ClientTests;

public class HostViewTests
{
    public HostViewTests() => Engine.Restart();

    private sealed class Listener : Component
    {
        public string heard = "";
        public void MC_OnMessage(IKestMessage message) => heard += $"{message.name}{message.body} ";
    }

    [Fact]
    public void MembersAreComparedAsNumbersOf32Bits()
    {
        Assert.True(KestHostLuaEnum.Equals(LogType.Log, 3));
        Assert.True(KestHostLuaEnum.NotEquals(LogType.Log, LogType.Error));
        Assert.Empty(TestLog.TakeAll());
        // A double never matches, even with the same number: 3.0 makes both Equals and NotEquals
        // false, and each call logs one line.
        Assert.False(KestHostLuaEnum.Equals(LogType.Log, 3.0));
        Assert.False(KestHostLuaEnum.NotEquals(LogType.Log, 3.0));
        Assert.Equal(2, TestLog.TakeAll().Length);
        Assert.Equal((3, 2), (KestHostLuaEnum.FromString("Log", typeof(LogType), 0), KestHostLuaEnum.FromString("", typeof(LogType), 2)));
        Assert.Throws<ArgumentException>(() => KestHostLuaEnum.FromString("Loud", typeof(LogType), 0));
        Assert.Equal(("Log", null), (KestHostLuaEnum.ToString(3, typeof(LogType)), KestHostLuaEnum.ToString(9, typeof(LogType))));
    }

    [Fact]
    public void AViewSendsMessagesWhereSomebodyCanHear()
    {
        var top = new SceneObject("top");
        var low = new SceneObject("low", top);
        var view = low.Add<KestHostLuaView>();
        var above = top.Add<Listener>();
        var below = low.Add<Listener>();
        view.ViewSendMessage(low, "a", 1, requireReceiver: true);
        view.ViewSendMessageUpwards(low, "b", 2, requireReceiver: true);
        view.ViewBroadcastMessage(top, "c", 3, requireReceiver: true);
        // Sending reaches low alone, upwards reaches low and top, and broadcasting from top
        // reaches both.
        Assert.Equal(("b2 c3 ", "a1 b2 c3 "), (above.heard, below.heard));
        Assert.Empty(TestLog.TakeAll());
        view.ViewSendMessage(new SceneObject("deaf"), "d", null, requireReceiver: true);
        // Switching off top also silences low beneath it, and that is logged even though no
        // receiver is required.
        top.SetActive(false);
        view.ViewSendMessage(low, "e", null, requireReceiver: false);
        var errors = TestLog.TakeAll();
        Assert.Equal(2, errors.Length);
        Assert.Contains("KestHostLuaView.SendMessage target is not activie", errors[1]);
        Assert.Equal("a1 b2 c3 ", below.heard);
        Assert.True(view.IsType("KestHostLuaView"));
        Assert.False(view.IsType("KestView"));
    }
}
