namespace Brimvale.GameServer;

enum GuildTieKind
{
    /// <summary>Its time is when the player applied.</summary>
    Application,

    /// <summary>Its time is until when the player is barred.</summary>
    Bar,
}

/// <summary>Something between a guild and a player who is not in it.</summary>
sealed record GuildTie(GuildTieKind Kind, string GuildId, string UserId, long Time);

enum GuildPostKind { Message, Event }

/// <summary>A line of a guild's feed. Ids rise within a guild and kind.</summary>
/// <param name="AdminId">Who did it to the player, if anybody.</param>
/// <param name="Content">A message's words, or what happened.</param>
sealed record GuildPost(GuildPostKind Kind, string GuildId, int Id, long Time, string UserId, string AdminId, string Content);

/// <summary>What lists of guilds are sorted and filtered by.</summary>
/// <param name="Awake">Members who were active of late.</param>
sealed record GuildStanding(
    string Id, long Founded, string Name, string Country, GuildJoiningPolicy Policy, int MinLevel, long Experience,
    int Members, int Awake, int Online)
{
    /// <summary>Only of those that are asked for by their ids.</summary>
    public StoredGuild? Guild { get; init; }
}

/// <summary>What guilds are ranked by: experience, then age.</summary>
sealed record GuildPlace(string Id, long Experience, long Founded);

partial interface IStoreTransaction
{
    StoredGuild? FindGuild(string id);
    List<StoredGuild> FindGuilds(IEnumerable<string> ids);
    void PutGuild(StoredGuild guild);

    /// <summary>Also deletes its ties and posts.</summary>
    void DeleteGuild(string id);

    /// <param name="awakeSince">Who has been active since then is awake.</param>
    /// <param name="ids">Of these guilds alone.</param>
    List<GuildStanding> GuildStandings(long awakeSince, long onlineSince, IEnumerable<string>? ids = null);

    /// <param name="country">Only of this one.</param>
    IRanking<GuildPlace> GuildRanking(string? country = null);

    /// <summary>The id and name of every guild, by experience.</summary>
    List<(string Id, string Name)> GuildNames();

    /// <summary>With the guild that they are in, if any.</summary>
    (GuildPlayer? Player, StoredGuild? Guild) FindGuildPlayer(string userId);


    List<GuildPlayer> GuildPlayersOf(string guildId);
    void PutGuildPlayer(GuildPlayer player);

    /// <summary>Oldest first.</summary>
    List<GuildTie> GuildTiesOfPlayer(GuildTieKind kind, string userId);

    /// <summary>Oldest first.</summary>
    List<GuildTie> GuildTiesOfGuild(GuildTieKind kind, string guildId);

    void PutGuildTie(GuildTie tie);
    void DeleteGuildTie(GuildTieKind kind, string guildId, string userId);

    void AddGuildPost(GuildPost post);

    /// <summary>Newest first.</summary>
    List<GuildPost> NewestGuildPosts(GuildPostKind kind, string guildId, int skip, int take);

    void DeleteGuildPostsUpTo(GuildPostKind kind, string guildId, int id);
}
