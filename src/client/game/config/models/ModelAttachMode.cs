namespace Game;

/// <summary>How an effect sits on a point of its model.</summary>
public enum ModelAttachMode
{
    No, Follow, Attach,
}
