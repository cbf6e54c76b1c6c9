/*
 * Lets scripts reach other components and read template values through a host view. ViewCall and
 * ViewCallInChildren find one component through KestLuaComponentCall, hand it a KestMessage and
 * drop its answer. The three message methods share Send, which checks the target and its receivers
 * before the engine passes the message on. The data methods search dataBind by name at each call.
 */
namespace KestLua;

/// <summary>Base of views written on the host's side that scripts call like their own.</summary>
public class KestHostLuaView : KestView, IKestLuaComponentCall
{
    [Authored] public List<KestLuaDataBind> dataBind = [];

    /// <summary>
    /// Empty, yet it counts: Send looks for a public method of this name, so a host view passes as
    /// a receiver even without an override.
    /// </summary>
    public virtual void MC_OnMessage(IKestMessage message) { }
    public virtual IKestMessage? OnCall(IKestMessage message) => null;

    /// <summary>Answers to the names of its class and of the host views above it.</summary>
    public bool IsType(string typeName) => ClassRegistry<KestHostLuaView>.Find(typeName)?.IsInstanceOfType(this) == true;

    public void ViewCall(EngineObject obj, string comName, string method, object? p) =>
        KestLuaComponentCall.GetComponent(obj, comName)?.OnCall(new KestMessage(method, p));

    public void ViewCallInChildren(EngineObject obj, string comName, string method, object? p) =>
        KestLuaComponentCall.GetComponentInChildren(obj, comName)?.OnCall(new KestMessage(method, p));

    public void ViewSendMessage(SceneObject obj, string method, object? p, bool requireReceiver) =>
        Send(obj, "SendMessage", ComponentRange.On<Component>, obj.Send, new KestMessage(method, p), requireReceiver);

    public void ViewSendMessageUpwards(SceneObject obj, string method, object? p, bool requireReceiver) =>
        Send(obj, "SendMessageUpwards", ComponentRange.Above<Component>, obj.SendUpwards, new KestMessage(method, p), requireReceiver);

    public void ViewBroadcastMessage(SceneObject obj, string method, object? p, bool requireReceiver) =>
        Send(obj, "BroadcastMessage", ComponentRange.Below<Component>, obj.Broadcast, new KestMessage(method, p), requireReceiver);

    /// <summary>
    /// Gives null for an array, whose elements come through GetDataLength and GetDataElement. With
    /// the texts "4" and "7" of kind Int, the length is 2, index 1 gives 7 and index 2 gives null.
    /// </summary>
    public object? GetData(string fieldName) => Find(fieldName)?.Get();
    public int GetDataLength(string fieldName) => Find(fieldName)?.GetLength() ?? 0;
    public object? GetDataElement(string fieldName, int index) => Find(fieldName)?.GetElement(index);

    public Color ToColor(object color) => (Color)color;

    /// <summary>
    /// AreEqual gives null when a value can't be read as a member, and that counts as unequal here:
    /// two nulls are logged and give false.
    /// </summary>
    public static bool EnumEquals(object? a1, object? a2) => KestHostLuaEnum.AreEqual(a1, a2, "KestHostLuaView.EnumEquals") == true;
    public static int EnumToInt(object a1) => KestHostLuaEnum.ToInt(a1);
    public static int StringToEnumInt(string? value, Type type, int defaultValue) => KestHostLuaEnum.FromString(value, type, defaultValue);

    /// <summary>Runs an action once after some seconds, of real time if wished.</summary>
    public void DelayCall(float time, Action call, bool setUpdate) => Tweens.Call(time, call).Unscaled(setUpdate);

    /// <summary>
    /// Of several entries with the same name the first is taken.
    /// </summary>
    private KestLuaDataBind? Find(string fieldName) => dataBind.Find(bind => bind.name == fieldName);

    private static void Send(
        SceneObject obj, string operation, Func<SceneObject, Scratch<Component>> range,
        Action<string, object?> send, KestMessage message, bool requireReceiver)
    {
        if (!obj.activeInHierarchy)
        {
            KestLog.Error($"KestHostLuaView.{operation} target is not activie", obj);
            return;
        }
        using var receivers = range(obj);
        // An error here doesn't stop the message. A KestLuaBridge counts as a receiver whether or
        // not its script has the function.
        if (requireReceiver && !receivers.list.Exists(component => component.GetType().GetMethod(nameof(MC_OnMessage)) is not null))
            KestLog.Error($"KestHostLuaView.{operation}: nothing receives the message", obj);
        send(nameof(MC_OnMessage), message);
    }
}
