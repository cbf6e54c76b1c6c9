namespace Orrery;

/// <summary>Whether a page is shared, belongs to one picture that ends or repeats at its edges, or is drawn into by cameras.</summary>
internal enum PageKind { Shared, Single, Repeating, Target, OneChannelTarget }
