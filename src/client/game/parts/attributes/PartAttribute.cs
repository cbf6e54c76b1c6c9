namespace Game;

/// <summary>One named value of a part, as the info texts show it.</summary>
public interface PartAttribute
{
    string GetNameText();

    /// <summary>The total, with what was added to the base highlighted.</summary>
    string GetValueText();

    string GetTotalText();
    string GetAddText();
    string ToTextString();

    /// <summary>The line for a show mode; empty when there is nothing to show.</summary>
    string ToTextString(Part part, PartAttributeShowContent content);

    string ToDetailDescText(Part part);

    /// <summary>Lower ones are listed first.</summary>
    float sort { get; }
}
