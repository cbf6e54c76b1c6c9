/*
 * Opens the game's own content and expects ContentCheck to report nothing.
 */
namespace ClientTests;

public class ContentTests
{
    [Fact]
    public void EverySceneAndTemplateIsSound()
    {
        Engine.Restart();
        BuiltInResources.Open(Content.Game());
        Assert.Empty(ContentCheck.Run());
    }
}
