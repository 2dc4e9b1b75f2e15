/*
 * Opens S-grade chests, counts towards the guaranteed pieces and the pool reward, and keeps the
 * pool that a reward is picked from. Counters and pool ids live in the repository's saved data,
 * while the definitions found for those ids are cached in memory. OpenAndClaimRewards earns picks,
 * ClaimPoolReward spends one and draws a new pool, and RefreshPoolIfDue renews a pool whose day is
 * over. The caller must have taken payment before opening, since no cost is charged here.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Features.GearMerge;

namespace Brimvale.Features.GearChests;

public sealed class GearSGradeChestServiceItem(GearChestRepository repository, IGearChestsConfig chests, IRewardsService rewards,
    IGearService gear, IGearMergeService merges, IDateTimeService dateTime, IChestKeysService keys, IRandom random, ILog log)
    : IGearSGradeChestServiceItem
{
    /// <summary>
    /// Null until the pool is first wanted and again after a load; the ids in the saved data are
    /// the lasting copy.
    /// </summary>
    List<ISGradeGearDefinition>? _pool;

    public event Action? OnPoolRefresh;

    public IGearSGradeChestConfig Config => chests.GetSGradeGearChestConfig();
    public int OpensCountForPoolReward => Config.OpensCountForPoolReward;
    public int CurrentPoolProgress => Saved.PoolProgress;
    public int CurrentAvailablePoolRewards => Saved.PoolRewardsAvailableCount;

    /// <summary>Read or drawn when it is first wanted, so that players who have no chests yet need none.</summary>
    public IReadOnlyList<ISGradeGearDefinition> CurrentPoolDefinitions => _pool ??= (IsPoolDue ? null : ReadPool()) ?? DrawPool();

    public DateTime PoolRefreshTime
    {
        get
        {
            // Reading the pool first may draw one, which sets the time returned below. Without
            // this a new player would get the epoch.
            _ = CurrentPoolDefinitions;
            return Saved.PoolRefreshTime;
        }
    }

    GearSGradeChestItemData Saved => repository.SGradeChest;

    /// <summary>
    /// Without server time no pool counts as due, so a saved one stays in use.
    /// </summary>
    bool IsPoolDue => dateTime.ServerTimeAvailable && dateTime.IsOver(Saved.PoolRefreshTime, EClock.Server);

    public int GetRemainingOpensCountForGuaranteedEpicGear() => RemainingUntil(Config.OpensCountForGuaranteedEpic);
    public int GetRemainingOpensCountForGuaranteedSGradeGear() => RemainingUntil(Config.OpensCountForGuaranteedSGrade);
    public Cost GetOpen1SKeyCost() => keys.CreateSKeysCost(1);
    public Cost GetOpen10SKeyCost() => keys.CreateSKeysCost(10);

    public IReadOnlyList<IRewardInfo> OpenAndClaimRewards(int count)
    {
        List<IRewardInfo> granted = [];
        // Held until the method returns, so the hold spans the whole batch.
        using var hold = merges.HoldUpdates();
        for (var opened = 0; opened < count; opened++)
        {
            // Chosen before the count goes up, because the guarantees are worked out from the
            // chests opened so far.
            var piece = CreateNextReward();
            Saved.TotalOpenedCount++;
            // The quotient is the picks earned and the remainder the new progress. With 10 opens
            // for a reward, progress 9 becomes 10 / 10: one pick, and progress 0.
            Saved.PoolRewardsAvailableCount += Math.DivRem(Saved.PoolProgress + 1, OpensCountForPoolReward, out Saved.PoolProgress);
            granted.AddRange(Claim(piece));
        }

        repository.Save();
        return granted;
    }

    /// <summary>
    /// Gives an empty list, and takes no pick, when none is available or the piece is not in the
    /// current pool.
    /// </summary>
    public IReadOnlyList<IRewardInfo> ClaimPoolReward(ISGradeGearDefinition selectedDefinition)
    {
        if (CurrentAvailablePoolRewards < 1) return [];
        if (!CurrentPoolDefinitions.Contains(selectedDefinition))
        {
            log.Error("Selected gear definition is not in pool");
            return [];
        }

        var piece = rewards.CreateSpecificSGradeGearReward(selectedDefinition.GetDefinitionId());
        Saved.PoolRewardsAvailableCount--;
        var granted = Claim(piece);
        // Drawing the new pool also saves, and that writes the spent pick; there is no other save
        // in this method.
        RefreshPool();
        return granted;
    }

    public void RefreshPoolIfDue()
    {
        // While no pool is cached there is nothing to renew: the next reader of
        // CurrentPoolDefinitions draws a due one itself.
        if (_pool != null && IsPoolDue) RefreshPool();
    }

    /// <summary>Another device's pool may have come with the load.</summary>
    public void OnDataLoaded()
    {
        _pool = null;
        OnPoolRefresh?.Invoke();
    }

    static List<IRewardInfo> Claim(IReward piece) => piece.Claim(EAnalyticsPlacementType.shop_crate, EAnalyticsRewardSourceType.gameplay);

    /// <summary>
    /// Runs from the period down to 1, where 1 means that the next chest is the guaranteed one.
    /// With a period of 10, 23 opened chests leave 7, 29 leave 1, and 30 leave 10 again.
    /// </summary>
    int RemainingUntil(int period) => period - Saved.TotalOpenedCount % period;

    IReward CreateNextReward()
    {
        // Checked before the epic guarantee, so the S-grade piece wins when both fall on the same
        // chest.
        if (GetRemainingOpensCountForGuaranteedSGradeGear() == 1) return rewards.CreateRandomSGradeGearReward(1);
        var rarity = GetRemainingOpensCountForGuaranteedEpicGear() == 1 ? Config.EpicRarityDefinition : DrawRarity();
        return rarity == null ? rewards.CreateRandomSGradeGearReward(1) : rewards.CreateRandomGearReward(1, rarity, isMerged: false);
    }

    /// <summary>Null for an S-grade piece.</summary>
    IGearRarityDefinition? DrawRarity()
    {
        var (rows, sum) = (Config.RarityProbabilities, Config.SGradeProbability);
        // The weights need not add up to 1 or 100, as the draw spans their sum. With S-grade 2 and
        // rows of 30 and 68, a draw of 20 is past 2 but within 32, so it gives the first row; a
        // draw of 50 gives the second.
        var draw = random.Range(0, sum + rows.Sum(row => row.AbsoluteProbability));
        // The check on the sum keeps a draw of exactly 0 from giving an S-grade piece when its
        // probability is 0.
        if (sum > 0 && draw <= sum) return null;
        // The running sum grows inside the condition, so the rows must be walked once and in
        // order. The first row stands in if no row reaches the draw.
        return (rows.FirstOrDefault(row => draw <= (sum += row.AbsoluteProbability)) ?? rows[0]).RarityDefinition;
    }

    /// <summary>
    /// Keeps the saved order and leaves out ids that no longer match a definition. Null, when none
    /// is left, makes the getter draw a new pool.
    /// </summary>
    List<ISGradeGearDefinition>? ReadPool()
    {
        List<ISGradeGearDefinition> pool = [];
        foreach (var id in Saved.PoolDefinitionIds)
        {
            if (gear.SGradeGearDefinitions.FirstOrDefault(piece => piece.GetDefinitionId() == id) is { } found) pool.Add(found);
            else log.Warning($"S Grade gear definition with id {id} not found");
        }

        return pool.Count > 0 ? pool : null;
    }

    List<ISGradeGearDefinition> DrawPool()
    {
        // A copy, so that shuffling leaves the gear service's own order alone.
        var all = gear.SGradeGearDefinitions.ToList();
        random.Shuffle(all);
        var pool = all.Take(Config.PoolItemsCount).ToList();
        Saved.PoolDefinitionIds = pool.ConvertAll(piece => piece.GetDefinitionId());
        // Midnight after the current server date: a pool drawn at 18:30 ends 5.5 hours later, not
        // after a full day.
        Saved.PoolRefreshTime = dateTime.ServerNow.Date.AddDays(1);
        repository.Save();
        return pool;
    }

    /// <summary>
    /// Raises the event, which a draw through the getter does not, so listeners may read the pool
    /// in their handlers without setting off another refresh.
    /// </summary>
    void RefreshPool()
    {
        _pool = DrawPool();
        OnPoolRefresh?.Invoke();
    }
}
