namespace KestLua;

/// <content>Calls of global functions of the scripts.</content>
public sealed partial class KestLuaClient
{
    /// <summary>Begins a call to which arguments of any number and type can be added.</summary>
    public static LuaCall Begin(string funcName) => state?.Begin(funcName) ?? default;

    public static void Call(string funcName) => Begin(funcName).Run();
    public static void Call(string funcName, object? p1) => Call<object?>(funcName, p1);
    public static void Call(string funcName, object? p1, object? p2) => Call<object?, object?>(funcName, p1, p2);
    public static void Call<T1>(string funcName, T1 p1) => Begin(funcName).With(p1).Run();
    public static void Call<T1, T2>(string funcName, T1 p1, T2 p2) => Begin(funcName).With(p1, p2).Run();
    public static void Call<T1, T2, T3>(string funcName, T1 p1, T2 p2, T3 p3) => Begin(funcName).With(p1, p2, p3).Run();
    public static void Call<T1, T2, T3, T4>(string funcName, T1 p1, T2 p2, T3 p3, T4 p4) => Begin(funcName).With(p1, p2, p3, p4).Run();

    public static void Call<T1, T2, T3, T4, T5>(string funcName, T1 p1, T2 p2, T3 p3, T4 p4, T5 p5) =>
        Begin(funcName).With(p1, p2, p3, p4).With(p5).Run();

    public static void Call<T1, T2, T3, T4, T5, T6>(string funcName, T1 p1, T2 p2, T3 p3, T4 p4, T5 p5, T6 p6) =>
        Begin(funcName).With(p1, p2, p3, p4).With(p5, p6).Run();

    /// <summary>Calls a function that only takes note of what has happened: its errors are logged, and the caller goes on.</summary>
    public static void Announce(string funcName) => Begin(funcName).RunOrLog();

    public static void Announce<T1>(string funcName, T1 p1) => Begin(funcName).With(p1).RunOrLog();
    public static void Announce<T1, T2>(string funcName, T1 p1, T2 p2) => Begin(funcName).With(p1, p2).RunOrLog();
    public static void Announce<T1, T2, T3>(string funcName, T1 p1, T2 p2, T3 p3) => Begin(funcName).With(p1, p2, p3).RunOrLog();

    /// <summary>Calls a function and gives its first result, or the type's default where there is none.</summary>
    public static object? Invoke(string funcName) => Invoke<object>(funcName);

    public static object? Invoke(string funcName, object? p1) => Invoke<object?, object>(funcName, p1);
    public static object? Invoke(string funcName, object? p1, object? p2) => Invoke<object?, object?, object>(funcName, p1, p2);
    public static R? Invoke<R>(string funcName) => Begin(funcName).Result<R>();
    public static R? Invoke<T1, R>(string funcName, T1 p1) => Begin(funcName).With(p1).Result<R>();
    public static R? Invoke<T1, T2, R>(string funcName, T1 p1, T2 p2) => Begin(funcName).With(p1, p2).Result<R>();
    public static R? Invoke<T1, T2, T3, R>(string funcName, T1 p1, T2 p2, T3 p3) => Begin(funcName).With(p1, p2, p3).Result<R>();

    public static R? Invoke<T1, T2, T3, T4, R>(string funcName, T1 p1, T2 p2, T3 p3, T4 p4) =>
        Begin(funcName).With(p1, p2, p3, p4).Result<R>();

    public static R? Invoke<T1, T2, T3, T4, T5, R>(string funcName, T1 p1, T2 p2, T3 p3, T4 p4, T5 p5) =>
        Begin(funcName).With(p1, p2, p3, p4).With(p5).Result<R>();
}
