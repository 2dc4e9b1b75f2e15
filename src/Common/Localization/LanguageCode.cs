namespace Brimvale.Common.Localization;

/// <summary>The languages of the game; saves store the number, and the text tables name their columns after them.</summary>
public enum LanguageCode
{
    Undefined = 0,
    English = 1,
    French = 2,
    Japanese = 3,
    Korean = 4,
    Indonesian = 5,
    Spanish = 6,
    Italian = 7,
    Portuguese = 8,
    ChineseSimplified = 9,
    ChineseTraditional = 10,
    German = 11,
    Dutch = 12,
}
