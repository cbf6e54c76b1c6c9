/*
 * Answers the addPart message by turning a part into plain text and opening the device's share
 * dialog with it. Init registers the command, so it has to run before the message is sent. Execute
 * takes the text from Describe and strips the game's markup from it.
 */
using System.Text.RegularExpressions;

namespace Game;

/// <summary>Hands the description of a part to the device's way of sharing.</summary>
public sealed partial class InformationShareManager : IKestCommand
{
    public const string addPart = "InformationShareManager.AddPart";

    /// <summary>Colours, sizes and icons, which only the game can draw.</summary>
    [GeneratedRegex(@"</?\w+(=[^>]*)?>|\[\d?#[^\]]*\]")]
    private static partial Regex markup { get; }

    public static void Init() => KestFacade.Init().RegisterCommand(addPart, typeof(InformationShareManager));

    public void Execute(IKestMessage message)
    {
        if (message.body is not DataPart part) return;
        // Sharing is set up on first use and kept for later calls.
        if (KestAppTool.share is null) KestAppTool.InitShare(null, null);
        KestAppTool.share!.Open(part.nameText, markup.Replace(Describe(part), ""), "", null);
    }

    private static string Describe(DataPart part)
    {
        var level = KestLocalization.FormatType("Default", "LevelText", part.level);
        var head = $"{part.nameText}{(part.star > 0 ? $" +{part.star}" : "")} ({QXUtils.QualityTextColor(part.quality)}, {level})";
        // Without a part to show, the heading alone is shared.
        if (Part.CreateSinglePartForShow(part) is not { } shown) return head;
        var values = new PartInfoCollector();
        shown.sceneObject.Send("MC_WriteInfoText", values);
        shown.charList.ToInfoText(values);
        var text = $"{head}\n{values}";
        // The part was built only to write its values, so it must not stay in the scene.
        EngineObject.Destroy(shown.sceneObject);
        return text;
    }
}
