namespace Game;

/// <summary>What one of the two speakers of a conversation has on the screen.</summary>
public sealed class DialogBubble : Component
{
    [Authored] public Text textContent = null!;
    [Authored] public Text textName = null!;

    /// <summary>Says that a tap leads on.</summary>
    [Authored] public SceneObject textContinue = null!;

    [Authored] public Image imageAvatar = null!;
    [Authored] public CanvasGroup goChatPaopao = null!;
}
