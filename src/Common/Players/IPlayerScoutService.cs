using Brimvale.Common.Gear;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;

namespace Brimvale.Common.Players;

/// <summary>Reads how far another player has come from their saves on the server, and remembers it until the game ends.</summary>
public interface IPlayerScoutService
{
    /// <summary>Raised with the player's id for each answer, also one that brought nothing: the saves' and the guild's.</summary>
    event Action<string>? OnPlayerUpdated;

    void FetchPlayerInfos(IUserInfo userInfo);

    /// <summary>Null for a player who was never fetched.</summary>
    IPlayerScoutData? GetPlayerScoutData(string playerID);
}

/// <summary>What could not be read is null.</summary>
public interface IPlayerScoutData
{
    /// <summary>The saves have been asked for, and the answer is still to come.</summary>
    bool IsLoading { get; }

    /// <summary>All four documents were read.</summary>
    bool IsComplete { get; }

    /// <summary>The highest chapter that is won.</summary>
    int? GetMaxChapterLevel();

    /// <summary>As it is shown, from 1.</summary>
    int? GetPlayerBlueStarLevel();

    IHeroDefinition? GetSelectedHeroDefinitionID();
    int? GetHeroLevel();
    IReadOnlyList<PlayerScoutItem> GetEquippedGearItems();
    ITolvatGuild? GetGuild();
}

/// <param name="Level">That of the slot.</param>
public sealed record PlayerScoutItem(IGearDefinition Definition, IGearRarityDefinition Rarity, int Level, int EnhancementLevel);
