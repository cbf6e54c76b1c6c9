using System.Reflection;

namespace Orrery;

/// <summary>Finds the methods that answer a named message, once for each class.</summary>
internal static class Messages
{
    internal static readonly object noArgument = new();

    private static readonly Dictionary<(Type, string), Answer[]> answersByClass = [];

    private readonly record struct Answer(MethodInvoker method, Type? takes);

    internal static void Call(Component receiver, string message, object? argument)
    {
        try
        {
            if (receiver is IMessageReceiver own)
                own.ReceiveMessage(message, argument != noArgument, argument == noArgument ? null : argument);
            foreach (var answer in AnswersOf(receiver.GetType(), message))
                if (TryCall(receiver, answer, argument)) return;
        }
        catch (Exception error)
        {
            EngineLog.Exception(error is TargetInvocationException { InnerException: { } inner } ? inner : error, receiver);
        }
    }

    internal static bool Answers(Component receiver, string message) =>
        AnswersOf(receiver.GetType(), message).Length > 0 || (receiver is IMessageReceiver own && own.KnowsMessage(message));

    private static bool TryCall(Component receiver, Answer answer, object? argument)
    {
        if (answer.takes is null)
        {
            answer.method.Invoke(receiver);
            return true;
        }
        if (argument == noArgument || !Fits(ref argument, answer.takes)) return false;
        answer.method.Invoke(receiver, argument);
        return true;
    }

    private static bool Fits(ref object? argument, Type wanted)
    {
        if (argument is null) return !wanted.IsValueType || Nullable.GetUnderlyingType(wanted) is not null;
        if (wanted.IsInstanceOfType(argument)) return true;
        if (wanted != typeof(float) || argument is not int whole) return false;
        argument = (float)whole;
        return true;
    }

    // The search stands apart, since its closure would be made for every receiver of every message.
    private static Answer[] AnswersOf(Type type, string message) =>
        answersByClass.TryGetValue((type, message), out var known) ? known : answersByClass[(type, message)] = FindAnswers(type, message);

    // The method for the most special type comes first; one without an argument answers what none of the others takes.
    private static Answer[] FindAnswers(Type type, string message) =>
        MethodsOf(type, message).Where(method => method.GetParameters().Length <= 1)
            .Select(method => new Answer(MethodInvoker.Create(method), method.GetParameters().FirstOrDefault()?.ParameterType))
            .OrderByDescending(answer => DepthOf(answer.takes))
            .ThenBy(answer => answer.takes == typeof(float))
            .ToArray();

    /// <summary>The methods of a name in a component class and those above it, private ones too, the class's own first.</summary>
    private static IEnumerable<MethodInfo> MethodsOf(Type type, string name)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var at = type; at != typeof(Component); at = at.BaseType!)
            foreach (var member in at.GetMember(name, MemberTypes.Method, own))
                if (member.Name == name) yield return (MethodInfo)member;
    }

    private static int DepthOf(Type? type) => type is null ? 0 : 1 + DepthOf(type.BaseType);
}
