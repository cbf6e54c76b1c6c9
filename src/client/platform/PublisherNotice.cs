namespace Game;

/// <summary>Fills a box with a legal notice in the wording of the channel's publisher, as soon as the texts are there.</summary>
public abstract class PublisherNotice(string textType) : Component
{
    [Authored] public Text textMessage = null!;

    protected override void OnStart() => StartRoutine(Fill());

    private IEnumerator<Wait> Fill()
    {
        yield return Wait.Until(() => KestLocalization.initializeAndNoError);
        textMessage.text = KestLocalization.GetUI(textType, KestAppTool.publisherName);
    }
}

/// <summary>The notice of the age rating.</summary>
public sealed class MsgBoxAgeAppropriateTips() : PublisherNotice("AgeAppropriateTips");

/// <summary>The notice of what is done with the player's data.</summary>
public sealed class MsgBoxPrivacyPolicy() : PublisherNotice("PrivacyPolicy");
