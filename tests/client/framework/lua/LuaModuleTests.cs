/*
 * Checks the protocol buffer module written in script and the search for loose script files during
 * development. The first test runs in the state that ScriptTests opens. The second needs no script
 * to run: it builds a temporary folder, points LuaFiles at it and asks the loader for paths and
 * contents.
 */
namespace ClientTests;

public class LuaModuleTests : ScriptTests
{
    [Fact]
    public void ProtocolBuffersAreWrittenAndReadAsOthersDo()
    {
        lua.SetModule("pb", lua.Load(LuaResources.Bytes("pb.lua"), "=pb"));
        // Item.next encodes as 08 96 01 for field 1 with 150 (0x16 + 128) and 12 07 for field 2
        // with seven letters. In "\34\2\1\4" field 4 holds two packed zigzag numbers, 1 and 4,
        // which mean -1 and 2. Old knows only the name and must skip the rest. The last input
        // promises 9 bytes but has 2, so decoding fails.
        var result = Script("""
            local pb = require("pb")
            pb.define("Item", { id = { 1, "int32" }, name = { 2, "string" }, next = { 3, "Item" }, costs = { 4, "sint32",
                repeated = true }, rate = { 5, "double" }, on = { 6, "bool" } })
            pb.define("Old", { name = { 2, "string" } })
            local function hex(bytes) return (bytes:gsub(".", function(c) return ("%02x"):format(c:byte()) end)) end
            local item = { id = -2, name = "x", next = { id = 150, name = "testing" }, costs = { -1, 64 }, rate = 0.5, on = true }
            local back = pb.decode("Item", pb.encode("Item", item))
            local packed = pb.decode("Item", "\34\2\1\4")
            return table.concat({
                hex(pb.encode("Item", item.next)), back.id, back.next.name, back.costs[1], back.costs[2], back.rate, tostring(back.on),
                packed.costs[1], packed.costs[2], pb.decode("Old", pb.encode("Item",
                    item)).name, tostring(pcall(pb.decode, "Item", "\18\9ab")),
            }, " ")
            """).Result<string>();
        Assert.Equal("08960112" + "0774657374696e67 -2 testing -1 64 0.5 true -1 2 x false", result);
    }

    [Fact]
    public void LooseScriptsAreFoundInDevelopmentAlsoInFoldersThatReplace()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            string Write(string path)
            {
                Directory.CreateDirectory(Path.GetDirectoryName($"{folder}/{path}")!);
                File.WriteAllText($"{folder}/{path}", "-- " + path);
                return $"{folder}/{path}";
            }
            var (main, shop) = (Write("Main.lua"), Write("UI/_Override/Shop.lua"));
            Write("_Override/Alone.lua");
            KestURConfig.devMode = true;
            LuaFiles.scriptFolder = folder;
            var loader = KestLuaLoader.Instance;
            // Shop is found through the underscore folder next to where it was asked for, but
            // Alone is not, since such a folder directly under the root does not count.
            Assert.Equal((main, main, shop, null),
                (loader.FindFile("Main"), loader.FindFile("Main.lua"), loader.FindFile(@"UI\Shop"), loader.FindFile("Alone")));
            // A rooted path is not searched for; it only gets its extension.
            Assert.Equal("/a/b.lua", loader.FindFile("/a/b"));
            Assert.True(loader.HasFile("UI/Shop"));
            Assert.Equal("-- Main.lua"u8, loader.ReadFile("Main")!);
            Assert.Null(loader.ReadFile("Lost"));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
