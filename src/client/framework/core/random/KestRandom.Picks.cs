using System.Numerics;

namespace Game;

/// <content>Random choices and orders.</content>
public static partial class KestRandom
{
    /// <summary>The numbers from 0 to count - 1 in random order.</summary>
    public static int[] CreateDisorderNumberArray(int count)
    {
        var used = new bool[count];
        var order = new int[count];
        for (var i = 0; i < count; i++) order[i] = LoopPick(used);
        return order;
    }

    /// <summary>Puts the elements of an array in random order.</summary>
    public static void Shuffle<T>(T[] array)
    {
        for (var last = array.Length - 1; last > 0; last--)
        {
            var other = Range(0, last + 1);
            (array[last], array[other]) = (array[other], array[last]);
        }
    }

    /// <summary>The same elements in random order; the given array stays as it is.</summary>
    public static T[] ArrayDisorder<T>(T[] array) => Array.ConvertAll(CreateDisorderNumberArray(array.Length), i => array[i]);

    public static List<T> ArrayDisorder<T>(List<T> array) => [.. CreateDisorderNumberArray(array.Count).Select(i => array[i])];

    /// <summary>Takes a free slot and marks it; -1 when none is free.</summary>
    public static int LoopPick(bool[] seleted) => LoopPick(seleted, 0, seleted.Length - 1);

    /// <summary>Takes a free slot from min to max, both included.</summary>
    public static int LoopPick(bool[] seleted, int min, int max)
    {
        if (max < min) return -1;
        var at = Range(min, max + 1);
        if (seleted[at]) at = Range(min, max + 1);
        for (var remaining = max - min + 1; seleted[at]; remaining--)
        {
            if (remaining < 1) return -1;
            at = at == max ? min : at + 1;
        }
        seleted[at] = true;
        return at;
    }

    /// <summary>True for the first of two equally likely choices.</summary>
    public static bool ChooseInTwo() => ChooseInTwo(0.5f);

    public static bool ChooseInTwo(float probOnFirst) => Range(0f, 1f) < probOnFirst;
    public static bool ChooseInTwo(float probOnFirst, float probOnSecond) => Range(0, probOnFirst + probOnSecond) < probOnFirst;
    public static bool ChooseInTwo(int probOnFirst, int probOnSecond) => Range(0, probOnFirst + probOnSecond) < probOnFirst;
    public static bool ChooseInTwoWithPercent(int probOnFirstAsPercent) => Range(0, 100) < probOnFirstAsPercent;
    public static bool ChooseInTwoWithPercent(float probOnFirstAsPercent) => Range(0f, 100f) < probOnFirstAsPercent;

    /// <summary>An index, drawn by relative weights.</summary>
    public static int Choose(int[] prob) => Pick(prob, Range(0, Sum(prob)));

    public static int Choose(float[] prob) => Pick(prob, Range(0, Sum(prob)));

    /// <summary>An index, drawn by percents; the last one takes the rest.</summary>
    public static int ChooseWithPercent(float[] prob) => Pick(prob, Range(0, 100));

    private static T Sum<T>(T[] weights) where T : INumber<T>
    {
        var sum = T.Zero;
        foreach (var weight in weights) sum += weight;
        return sum;
    }

    private static int Pick<T>(T[] weights, T draw) where T : INumber<T>
    {
        for (var i = 0; i < weights.Length - 1; i++)
        {
            if (draw < weights[i]) return i;
            draw -= weights[i];
        }
        return weights.Length - 1;
    }

    /// <summary>Calls one of several functions.</summary>
    public static T ChooseFunc<T>(int choose, params Func<T>[] args) => args[choose]();

    public static void ChooseAction(int choose, params Action[] args) => args[choose]();

    /// <summary>One element, all equally likely.</summary>
    public static T OneInArray<T>(T[] a) => a[Range(0, a.Length)];

    public static T OneInArray<T>(List<T> a) => a[Range(0, a.Count)];
}
