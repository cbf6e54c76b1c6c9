/*
 * Builds expression trees that carry values between a Lua stack and .NET members, and compiles
 * them to delegates that return how many results they pushed. Call, Get, Set, Change and Convert
 * each gather steps that read the input and expressions for the results, and Body joins these into
 * one block. The trees convert nothing themselves but call the small generic helpers at the end,
 * which go through LuaConverter. Stack places are fixed while a tree is built: the object at 1, a
 * value to set or convert at 2, arguments from firstArgument on.
 */
using System.Linq.Expressions;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace KestLua;

/// <summary>Compiles members of host classes into functions that take arguments from the scripts' stack and push results there.</summary>
internal static class HostCompiler
{
    /// <summary>
    /// Expression trees match parameters by instance and not by name, so the trees and their
    /// lambdas must share this one object.
    /// </summary>
    private static readonly ParameterExpression L = Expression.Parameter(typeof(nint), "L");
    private static readonly Dictionary<(Type?, int, string), Func<nint, int>> compiled = [];

    /// <summary>Calls a method or constructor; changed and returned values become results, in the order of the parameters.</summary>
    internal static Func<nint, int> Call(MethodBase method, int firstArgument) => Once(method, $"call {firstArgument}", () =>
    {
        var parameters = method.GetParameters();
        var values = Array.ConvertAll(parameters, p => Expression.Variable(HostOverload.TypeOf(p), p.Name));
        var (variables, steps) = (values.ToList(), new List<Expression>());
        // The object comes first, so that its absence is noticed before anything about the arguments.
        var self = Self(method);
        // An unboxed self stays out of a variable, since assigning it would copy the struct and
        // the method would change the copy.
        if (self is { NodeType: not ExpressionType.Unbox }) self = Keep(self, variables, steps);
        var index = firstArgument;
        // Only parameters that take input use up a place: for F(int a, out int b, int c) with
        // firstArgument 2, a is read from 2 and c from 3. HostOverload.Fit counts the same way.
        foreach (var (parameter, value) in parameters.Zip(values))
            if (!parameter.IsOut) steps.Add(Expression.Assign(value, Argument(parameter, index++)));
        var results = parameters.Zip(values).Where(p => HostOverload.IsResult(p.First)).Select(p => (Expression)p.Second).ToList();
        var call = Invoke(method, self, parameters.Zip(values, Pass));
        // The return value goes first: bool TryGet(string key, out int value) pushes the bool,
        // then the int. A constructor's call has the type of its class, so the new object is a
        // result.
        if (call.Type == typeof(void)) steps.Add(call);
        else results.Insert(0, Keep(call, variables, steps));
        return Body(variables, steps, results);
    });

    internal static Func<nint, int> Get(MemberInfo member) =>
        Once(member, "get", () => Body([], [], [Expression.MakeMemberAccess(Self(member), member)]));

    internal static Func<nint, int> Set(MemberInfo member) => Once(member, "set", () =>
    {
        var target = Expression.MakeMemberAccess(Self(member), member);
        return Body([], [Expression.Assign(target, Read(target.Type, 2))], []);
    });

    /// <summary>Adds a callback to those that a member holds already, or takes it away.</summary>
    internal static Func<nint, int> Change(MemberInfo member, string change) => Once(member, change, () =>
    {
        var target = Expression.MakeMemberAccess(Self(member), member);
        // Combine accepts a member that is still null, and Remove gives null once the last
        // callback is gone. Both return a plain Delegate, hence the conversion back.
        var changed = Expression.Call(typeof(Delegate), change, null, target, Read(target.Type, 2));
        return Body([], [Expression.Assign(target, Expression.Convert(changed, target.Type))], []);
    });

    /// <summary>Turns a value of the scripts into one of the host's, as with a function that becomes a callback.</summary>
    internal static Func<nint, int> Convert(Type type) => Once(type, "convert", () => Body([], [], [Read(type, 2)]));

    private static Func<nint, int> Once(MemberInfo member, string use, Func<Expression> build)
    {
        // Forms of one generic method share their number; who makes them keeps them.
        if (member is MethodInfo { IsGenericMethod: true }) return Expression.Lambda<Func<nint, int>>(build(), L).Compile();
        // List<int> and List<string> share the tokens of their members, so the declaring type is
        // part of the key. The use separates "call 1" from "call 2", whose stack places differ.
        var key = (member as Type ?? member.DeclaringType, member.MetadataToken, use);
        return compiled.TryGetValue(key, out var known) ? known : compiled[key] = Expression.Lambda<Func<nint, int>>(build(), L).Compile();
    }

    private static ParameterExpression Keep(Expression value, List<ParameterExpression> variables, List<Expression> steps)
    {
        var kept = Expression.Variable(value.Type);
        variables.Add(kept);
        steps.Add(Expression.Assign(kept, value));
        return kept;
    }

    private static Expression Invoke(MethodBase method, Expression? self, IEnumerable<Expression> arguments) =>
        method is ConstructorInfo made ? Expression.New(made, arguments) : Expression.Call(self, (MethodInfo)method, arguments);

    /// <summary>
    /// Other values go in as bare variables, because a ref or out parameter can write back only
    /// into those.
    /// </summary>
    private static Expression Pass(ParameterInfo parameter, Expression value) =>
        HostOverload.IsRest(parameter) ? Expression.Convert(value, parameter.ParameterType) : value;

    /// <summary>
    /// The block's value is its last expression, the number of results that Lua takes off the
    /// stack; a converter's count must therefore match what its Push leaves there.
    /// </summary>
    private static BlockExpression Body(List<ParameterExpression> variables, List<Expression> steps, List<Expression> results) =>
        Expression.Block(variables, [.. steps, .. results.Select(Push), Expression.Constant(results.Sum(CountOf))]);

    private static int CountOf(Expression value) => LuaConverter.Of(value.Type).count;

    private static Expression Push(Expression value) => Expression.Call(typeof(HostCompiler), nameof(PushValue), [value.Type], L, value);

    private static Expression Read(Type type, int index) =>
        Expression.Call(typeof(HostCompiler), nameof(ReadValue), [type], L, Expression.Constant(index));

    private static Expression Argument(ParameterInfo parameter, int index)
    {
        var type = HostOverload.TypeOf(parameter);
        var place = Expression.Constant(index);
        if (HostOverload.IsRest(parameter)) return Expression.Call(typeof(HostCompiler), nameof(Rest), [type.GetElementType()!], L, place);
        var read = Read(type, index);
        if (!parameter.HasDefaultValue) return read;
        // For F(int a, int b = 5) with firstArgument 2, a call with one argument finds nothing at
        // place 3, so b becomes 5.
        var given = Expression.Call(typeof(HostCompiler), nameof(IsGiven), null, L, place);
        return Expression.Condition(given, read, DefaultOf(parameter, type));
    }

    /// <summary>
    /// Both branches of the condition need the same type, so an int 5 is lifted to int? here.
    /// Reflection gives null for a struct's default too, which Default covers.
    /// </summary>
    private static Expression DefaultOf(ParameterInfo parameter, Type type) =>
        parameter.DefaultValue is { } value ? Expression.Convert(Expression.Constant(value), type) : Expression.Default(type);

    private static Expression? Self(MemberInfo member)
    {
        // A property has no IsStatic of its own, so an accessor tells; constructors fall to the
        // last case and get no object.
        var isStatic = member switch
        {
            MethodInfo method => method.IsStatic,
            FieldInfo field => field.IsStatic,
            PropertyInfo property => property.GetAccessors(nonPublic: true)[0].IsStatic,
            _ => true,
        };
        if (isStatic) return null;
        var type = member.DeclaringType!;
        if (!type.IsValueType || LuaConverters.IsLight(type)) return Expression.Call(typeof(HostCompiler), nameof(Self), [type], L);
        // A value that lies in a box is changed there and not in a copy.
        return Expression.Unbox(Expression.Call(typeof(HostCompiler), nameof(Self), [typeof(object)], L), type);
    }

    // A page binds dozens of members as it first opens; with these helpers inlined, each would take far longer to compile.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void PushValue<T>(nint L, T value) => LuaConverter<T>.it.Push(L, value);

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static T? ReadValue<T>(nint L, int index) => LuaConverter<T>.it.Read(L, index);

    /// <summary>
    /// None is -1 and Nil is 0, so missing and nil both count as not given, while false does count
    /// as given.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static bool IsGiven(nint L, int index) => Lua.Type(L, index) > Lua.Nil;

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static T Self<T>(nint L)
    {
        if (typeof(T) == typeof(object) && LuaState.live.objects.At(L, 1) is T target) return target;
        // Place 1 lies below a firstArgument of 2, so HostFunction.Fail turns this mismatch into
        // the advice to call with ':'.
        return LuaConverter<T>.it.Read(L, 1) ?? throw new LuaMismatch(L, 1, HostClass.NameOf(typeof(T)));
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static T?[] Rest<T>(nint L, int from)
    {
        // With from 2 and a top of 4 there are three items; a nil passed last still counts.
        var count = Math.Max(0, Lua.Top(L) - from + 1);
        // A lone argument that suits the array type better is taken as the whole array; on a tie
        // it becomes the single item.
        if (count == 1 && LuaConverter<T[]>.it.Fit(L, from) > LuaConverter<T>.it.Fit(L, from)) return LuaConverter<T[]>.it.Read(L, from)!;
        var items = new T?[count];
        for (var i = 0; i < count; i++) items[i] = LuaConverter<T>.it.ReadOrDefault(L, from + i);
        return items;
    }
}
