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
            if (receiver is IMessageReceiver own) own.ReceiveMessage(message, argument != noArgument, argument == noArgument ? null : argument);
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

    // Methods with an argument come first; one without answers what none of those takes.
    private static Answer[] AnswersOf(Type type, string message)
    {
        if (answersByClass.TryGetValue((type, message), out var known)) return known;
        const BindingFlags all = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var found = type.GetMethods(all)
            .Where(m => m.Name == message && m.GetParameters().Length <= 1)
            .OrderByDescending(m => m.GetParameters().Length)
            .Select(m => new Answer(MethodInvoker.Create(m), m.GetParameters().FirstOrDefault()?.ParameterType))
            .ToArray();
        return answersByClass[(type, message)] = found;
    }
}
