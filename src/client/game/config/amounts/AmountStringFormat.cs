namespace Game;

/// <summary>What stands beside the number of an amount.</summary>
public enum AmountStringFormat
{
    No, PrefixInlineIcon, PostfixName, TextFormatName,
}
