using System.Runtime.CompilerServices;

namespace ClientTests;

public class ContentTests
{
    private static string Folder([CallerFilePath] string here = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(here)!, "../../content"));

    [Fact]
    public void EverySceneAndTemplateIsSound()
    {
        Engine.Restart();
        BuiltInResources.Open(new FolderSource(Folder()));
        Assert.Empty(ContentCheck.Run());
    }
}
