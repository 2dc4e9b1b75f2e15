/*
 * Turns the room's ball counts into the ranked list that ClaimRewards pays from.
 * UpdatePlayerTiersAndRanks works in a fixed order: the list of runners, their balls and tiers,
 * their places and prizes, and last the pot, which is summed from the tiers. Runner objects are
 * kept between updates and only their numbers are rewritten, until the room's ids change or the
 * list is emptied.
 */
using System.Numerics;
using Brimvale.Common.LiveEvents;

namespace Brimvale.Features.Events.TolvatRace;

// The runners, their places and the pot. None of it is saved: it follows from the room.
public sealed partial class TolvatRaceService
{
    /// <summary>
    /// Kept in the room's order, not by rank, because the update pairs it with the room's records
    /// by position.
    /// </summary>
    readonly List<TolvatRacePlayerInfo> _players = [];

    public event Action? OnPoolRewardsChanged;

    public IReadOnlyList<TolvatRacePlayerInfo> Players => _players;
    public TolvatRacePlayerInfo? MyPlayer => _players.Find(player => player.IsLocalPlayer);
    public BigInteger CoinsInPool { get; private set; }
    public int DesignsInPool { get; private set; }

    /// <summary>
    /// A runner pays in for the tiers already passed, not for the current one: tiers 1 and 3
    /// together give nothing plus tiers 1 and 2. A tier below 1 would make Range throw.
    /// </summary>
    public void GetRewardsForPlayerTiers(IEnumerable<int> tiers, out BigInteger coins, out int designs)
    {
        var passed = tiers.SelectMany(tier => Enumerable.Range(1, tier - 1)).ToList();
        coins = conversion.GetCoinsForDiamondsAmount(passed.Sum(pot.GetPoolCoinsFromDiamondsForTier));
        designs = passed.Sum(pot.GetPoolDesignsFromDiamondsForTier);
    }

    /// <summary>
    /// An estimate that puts every runner at the configured average: if that lies in tier 3, 50
    /// runners give 50 times tiers 1 and 2. With no runners listed it is empty.
    /// </summary>
    public void GetFullPoolRewards(out BigInteger coins, out int designs) => GetRewardsForPlayerTiers(
        Enumerable.Repeat(GetTierForTotalCollectedBalls(room.GetExpectedAverageFinalBallsPerPlayer()), _players.Count), out coins,
            out designs);

    /// <summary>
    /// A new name or avatar leaves the ids as they were, so the list must be emptied to have the
    /// runners introduced again.
    /// </summary>
    void ListAnew()
    {
        if (_players.Count == 0) return;
        _players.Clear();
        UpdatePlayerTiersAndRanks();
    }

    void UpdatePlayerTiersAndRanks()
    {
        // A merge may have brought another device's room, with other bots.
        var ids = room.IsFor(EndTime) ? room.Players.Select(record => record.PlayerId).ToList() : [];
        if (!_players.Select(player => player.PlayerID).SequenceEqual(ids))
        {
            _players.Clear();
            _players.AddRange(ids.Select(Introduce));
        }

        foreach (var (player, record) in _players.Zip(room.Players))
        {
            player.TotalCollectedBalls = record.BallsCollected;
            player.TierReached = GetTierForTotalCollectedBalls(record.BallsCollected);
        }

        // Whoever hasn't started stands last; any other tie is the player's.
        var places = _players.OrderByDescending(player => player.TotalCollectedBalls)
            .ThenBy(player => player is { IsLocalPlayer: true, TotalCollectedBalls: 0 });
        // The sort is stable and the player is first in the room, so a tie at 300 balls goes to
        // the player. Past the end of a prize list the prize is null.
        foreach (var (index, player) in places.Index())
        {
            (player.Rank, player.RewardSharePercentage) = (index + 1, Config.GetRewardShareForRank(index + 1));
            player.FirstReward = Config.ShareRewardsRevamp.ElementAtOrDefault(index);
            player.SecondReward = Config.RankRewardsRevamp.ElementAtOrDefault(index);
        }

        GetRewardsForPlayerTiers(_players.Select(player => player.TierReached), out var coins, out var designs);
        (CoinsInPool, DesignsInPool) = (coins, designs);
        OnPoolRewardsChanged?.Invoke();
    }

    TolvatRacePlayerInfo Introduce(string id)
    {
        if (room.IsLocalPlayerId(id))
        {
            return new(true, id, playerInfo.GetPlayerName(), playerInfo.GetAvatarIconDefinition(playerInfo.GetEquippedAvatarIconId()),
                customization.EquippedAvatar.Definition, customization.EquippedFrame.Definition);
        }

        var bot = bots.GenerateBotInfo(id, DateTimeService.ServerNow);
        return new(false, id, bot.Name, bot.AvatarIconDefinition, bot.CustomizationAvatarDefinition, bot.CustomizationFrameDefinition);
    }
}
