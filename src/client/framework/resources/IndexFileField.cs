namespace Game;

/// <summary>The places of the fields in a line of the update index.</summary>
public static class IndexFileField
{
    public const int Name = 0;
    public const int VersionTime = 1;
    public const int EnableUpdate = 2;
    public const int DisableTextEnc = 3;
    public const int ABHash = 4;
    public const int FileSign = 5;
    public const int FileSize = 6;
    public const int Dependencies = 7;
}
