using Brimvale.Common.Localization;

namespace Brimvale.Common.Jokers;

/// <summary>One kind of joker.</summary>
public interface IJokerDefinition
{
    JokerType JokerType { get; }
    StringWithTranslation Name { get; }
    string Icon { get; }

    /// <summary>The most that a player can hold.</summary>
    int Max { get; }
}
