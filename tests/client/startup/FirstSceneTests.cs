using System.Reflection;

namespace ClientTests;

/// <summary>What the first scene hands over to the lobby.</summary>
public sealed class FirstSceneTests
{
    private const BindingFlags anyStatic = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>All static fields of the game that can hold a component.</summary>
    private static readonly FieldInfo[] holders =
    [
        .. from type in new[] { typeof(GameClient).Assembly, typeof(Engine).Assembly }.SelectMany(assembly => assembly.GetTypes())
           where !type.ContainsGenericParameters
           from field in type.GetFields(anyStatic)
           where !field.IsLiteral && typeof(Component).IsAssignableFrom(field.FieldType)
           select field,
    ];

    [Fact]
    public void WhatOutlivesTheFirstSceneStillLivesInTheLobby()
    {
        FirstScene.Start();
        FirstScene.Await("FirstLoadingUserSignPanel/Guest");
        var living = Living();
        FirstScene.Click("FirstLoadingUserSignPanel/Guest");
        FirstScene.Until(() => Finger.Sees("Play") && MainServerList.serverList[0].isUserDataLoaded);
        living.UnionWith(Living());
        FirstScene.PlayTrained();
        living.ExceptWith(Living());

        // Its own screens end with it.
        Assert.Equal([], living.Select(field => field.DeclaringType!.Name).Where(name => !name.StartsWith(nameof(QXFirstLoading))));
    }

    private static HashSet<FieldInfo> Living() => [.. holders.Where(field => field.GetValue(null) is Component component && component != null)];
}
