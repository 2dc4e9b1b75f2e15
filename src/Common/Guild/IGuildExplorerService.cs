namespace Brimvale.Common.Guild;

/// <summary>Looks at guilds other than the player's own.</summary>
public interface IGuildExplorerService
{
    void FetchGuildFromID(string guildID, Action<ITolvatGuild> onSuccess, Action? onFailure);
}

/// <summary>What a guild says of itself.</summary>
public interface IGuildInfo
{
    string GetName();
    string GetMainIconID();
    string GetBackgroundIconID();
}
