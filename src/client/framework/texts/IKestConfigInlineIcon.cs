namespace Game;

/// <summary>Knows the rich text that stands for an icon within a text.</summary>
public interface IKestConfigInlineIcon
{
    /// <summary>Empty for an unknown icon.</summary>
    string GetIconText(string name);
}
