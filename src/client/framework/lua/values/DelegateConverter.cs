/*
 * Turns a script function into a host delegate and leaves other values to the object converter.
 * Read finds the function's shared handle, which keeps one delegate of each type, made by the
 * factory that Compile builds once for each T.
 */
using System.Linq.Expressions;

namespace KestLua;

/// <summary>Callbacks of the host, for which scripts give functions; the same function always becomes the same callback.</summary>
internal sealed class DelegateConverter<T> : LuaConverter<T> where T : Delegate
{
    private static readonly Lazy<Func<LuaFunction, T>> make = new(Compile);

    internal override void Push(nint L, T? value) => ObjectConverter<T>.own.Push(L, value);

    internal override T? Read(nint L, int index)
    {
        if (Lua.Type(L, index) != Lua.Function) return ObjectConverter<T>.own.Read(L, index);
        // Find gives the same handle while that lives, and As the delegate already made on it, so
        // equal functions give equal callbacks.
        return LuaState.live.callbacks.Find(L, index).As(make.Value);
    }

    internal override int Fit(nint L, int index) => Lua.Type(L, index) == Lua.Function ? Good : ObjectConverter<T>.own.Fit(L, index);

    /// <summary>Builds function => (a, b) => function.Begin().With(a).With(b).Result().</summary>
    private static Func<LuaFunction, T> Compile()
    {
        var shape = typeof(T).GetMethod("Invoke")!;
        var function = Expression.Parameter(typeof(LuaFunction));
        var arguments = shape.GetParameters().Select(p => Expression.Parameter(p.ParameterType)).ToArray();
        Expression call = Expression.Call(function, nameof(LuaFunction.Begin), null);
        foreach (var argument in arguments) call = Expression.Call(call, nameof(LuaCall.With), [argument.Type], argument);
        call = shape.ReturnType == typeof(void)
            ? Expression.Call(call, nameof(LuaCall.Run), null)
            : Expression.Call(call, nameof(LuaCall.Result), [shape.ReturnType]);
        // The delegate closes over the handle and so keeps it alive; once the scripts have ended,
        // Begin gives an empty call and the result is the default.
        return Expression.Lambda<Func<LuaFunction, T>>(Expression.Lambda<T>(call, arguments), function).Compile();
    }
}
