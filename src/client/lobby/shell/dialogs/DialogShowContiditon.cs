namespace Game;

/// <summary>On a picture for a line of a conversation: says whether the line makes sense now.</summary>
public abstract class DialogShowContiditon : Component
{
    public abstract bool IsShow();
}
