namespace ClientTests;

public class ContentTests
{
    [Fact]
    public void EverySceneAndTemplateIsSound()
    {
        Engine.Restart();
        BuiltInResources.Open(new FolderSource(Content.folder));
        Assert.Empty(ContentCheck.Run());
    }
}
