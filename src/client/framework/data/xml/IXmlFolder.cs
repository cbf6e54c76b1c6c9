namespace Game;

/// <summary>Where a class of XML files lies.</summary>
public interface IXmlFolder
{
    static abstract string folder { get; }

    /// <summary>Whether each enciphered file gets a plain copy beside it.</summary>
    static abstract bool wantsPlainCopy { get; }
}
