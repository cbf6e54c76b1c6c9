/*
 * Watches what happens between the first scene and the lobby. One test uses reflection to find
 * static fields whose components die on the way, and accepts that just for the first scene's own
 * types. The other hooks the scripts' loading functions and records which of them have run as the
 * frames pass. Both let FirstScene carry the start along.
 */
using System.Reflection;

namespace ClientTests;

/// <summary>What the first scene hands over to the lobby, and to the scripts on the way there.</summary>
public sealed class FirstSceneTests
{
    /// <summary>
    /// Without FlattenHierarchy GetFields leaves out static fields inherited from a base class, so
    /// a field is listed once, under the type that declares it.
    /// </summary>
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
        // Joins a second look to the first, because more components come to life between the
        // sign-in panel and the Play button.
        living.UnionWith(Living());
        FirstScene.PlayTrained();
        // What remains are fields that held a living component earlier and don't in the lobby.
        living.ExceptWith(Living());

        // Its own screens end with it.
        Assert.Equal([], living.Select(field => field.DeclaringType!.Name).Where(name => !name.StartsWith(nameof(QXFirstLoading))));
    }

    [Fact]
    public void ScriptsHaveAFrameBetweenTheStepsOfLoading()
    {
        FirstScene.StartAsGuest();
        TestServer.shared.roles.Create(DataUser.instance!.gid, Trained.NewData());
        KestLua.KestLuaClient.instance!.lua!.Load("""
            heard = ''
            function Game_New_Load_FirstTimeOnly() heard = heard .. 'tables ' end
            function Game_New_GlobalLoaded_FirstTimeOnly() heard = heard .. 'global ' end
            function Game_Init_Load() heard = heard .. 'game ' end
            function Game_Init_ResLoaded() heard = heard .. 'resources' end
            """u8, "=test").Run();
        List<(string heard, float progress)> frames = [];
        Finger.Click("FirstLoadingServerSelectMainPanel/Play");
        FirstScene.Until(() =>
        {
            var heard = KestLua.KestLuaClient.instance!.lua!.Get<string>("heard")!;
            // Adds an entry when the text has grown. Two steps within one frame would show up as
            // one entry and spoil the comparison below.
            if (frames.Count == 0 || frames[^1].heard != heard) frames.Add((heard, QXFirstLoadingState.progress));
            return QXFirstLoadingState.gameInitAndLoginOK;
        });
        Assert.Equal(["", "tables ", "tables global ", "tables global game resources"], frames.Select(frame => frame.heard));
        // The third entry is the one after the global step: 0.1 + 0.1 / 3 is about 0.133.
        Assert.Equal(0.1f + 0.1f / 3, frames[2].progress, 0.001f);
    }

    /// <summary>
    /// The pattern already rules out a null reference, so the second comparison counts only through
    /// an operator of Component's own. Keep it: a field may still refer to a component that has
    /// been destroyed.
    /// </summary>
    private static HashSet<FieldInfo> Living() => [.. holders.Where(field => field.GetValue(null) is Component component && component != null)];
}
