namespace Orrery;

/// <summary>The languages that a system can be set to.</summary>
public enum Language
{
    Unknown,
    Arabic, Bulgarian, ChineseSimplified, ChineseTraditional, Czech, Danish, Dutch, English, Finnish, French, German, Greek, Hebrew, Hindi,
    Hungarian, Indonesian, Italian, Japanese, Korean, Norwegian, Polish, Portuguese, Romanian, Russian, Spanish, Swedish, Thai, Turkish,
    Ukrainian, Vietnamese,
}
