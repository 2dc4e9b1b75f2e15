using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

public interface IGuildExplorerConfig
{
    /// <summary>How many guilds a page of suggestions, or a search, brings.</summary>
    int GetSuggestionAmount();
}

public sealed class GuildExplorerConfig : Definition, IGuildExplorerConfig
{
    int _suggestionAmount = 25;

    public int GetSuggestionAmount() => _suggestionAmount;
}
