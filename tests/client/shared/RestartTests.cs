using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace ClientTests;

/// <summary>A game that begins anew in the same process finds nothing of the one before.</summary>
public class RestartTests
{
    private const BindingFlags statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>What is looked up once for each name or class is the same in every game.</summary>
    private static readonly string[] lookUps =
    [
        "HostClass.all", "HostClass.byType", "HostCompiler.compiled", "HostFunction.all", "LuaConverter.known", "TableFields.fillers",
        "AntiListInfo._baseCache", "BulletManager.names", "EffectManager.names",
    ];

    [Fact]
    public void WhateverWasPlayedTheNextGameBeginsTheSame()
    {
        MissionBattle.Begin(3);
        MissionBattle.Run(30);
        var afterMission = StaticsAfterRestart();

        Patrol.Meet(QXCruiseMode.Normal);
        Patrol.Fight();
        Finger.Run(20);
        var afterPatrol = StaticsAfterRestart();

        Mistakes.AssertNone(
            from field in afterMission.Keys.Except(lookUps)
            where afterMission[field] != afterPatrol[field]
            select $"{field} is {afterMission[field]} after a mission and {afterPatrol[field]} after a patrol");
    }

    private static Dictionary<string, string> StaticsAfterRestart()
    {
        Engine.Restart();
        var fields =
            from type in typeof(QXBattle).Assembly.GetTypes()
            where !type.ContainsGenericParameters && !type.IsDefined(typeof(CompilerGeneratedAttribute))
            from field in type.GetFields(statics)
            where !field.IsLiteral
            select ($"{type.Name}.{field.Name}", Tell(field.GetValue(null)));
        return fields.DistinctBy(field => field.Item1).ToDictionary();
    }

    /// <summary>Enough to notice a difference: a value as it is, a collection by its size, anything else by being there.</summary>
    private static string Tell(object? value) => value switch
    {
        null => "none",
        DateTime => "a time",
        string text => $"\"{text}\"",
        EngineObject kept => kept == null ? "none" : "there",
        ICollection list => $"a list of {list.Count}",
        IConvertible or Vector2 or Vector3 or Color => $"{value}",
        _ => "there",
    };
}
