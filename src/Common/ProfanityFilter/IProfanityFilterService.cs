namespace Brimvale.Common.ProfanityFilter;

/// <summary>Checks names that other players will see.</summary>
public interface IProfanityFilterService
{
    /// <summary>Whether a listed word occurs anywhere in the text, in any letter case.</summary>
    bool ContainsBadWord(string input);
}
