namespace ClientTests;

/// <summary>Gives the game a channel for one test.</summary>
internal static class Channel
{
    internal static KestChlCfg Use(string elements)
    {
        Storage.Write("channel.xml", $"<KestChannelConfig><ChannelName>Test</ChannelName>{elements}</KestChannelConfig>");
        return Read($"{Storage.dataFolder}/channel.xml");
    }

    /// <summary>The channel with the rules for minors, payments and analytics.</summary>
    internal static void UseTestChannel()
    {
        Read($"{Content.folder}/../tools/channels/Test.xml");
        KestAppTool.SystemUtilsInit();
    }

    internal static string Bridge(string kind, string className, string more = "") =>
        $"<{kind}><BridgeClassName>{className}</BridgeClassName>{more}</{kind}>";

    internal static string Param(string name, string value) => $"<Param name='{name}'>{value}</Param>";

    private static KestChlCfg Read(string path)
    {
        // A game that has started has the bridges of its own channel.
        KestAppTool.FreeAll();
        KestAppTool.InitChlCfgTest(path);
        return KestAppTool.cfg;
    }
}
