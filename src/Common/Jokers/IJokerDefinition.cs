namespace Brimvale.Common.Jokers;

/// <summary>One kind of joker.</summary>
public interface IJokerDefinition
{
    string Icon { get; }

    /// <summary>The most that a player can hold.</summary>
    int Max { get; }
}
