/*
 * Runs a player's chores between battles, round after round, until the player level stands still
 * or the rounds run out. DoAll keeps the running chore's name in _chore and books the change of
 * the wallets under it after each chore. The helpers share that name: Take signs for a prize and
 * weighs it, Await runs the game until a callback arrives, and Claim presses the button on a
 * screen. A chore has to wait for its callbacks before it returns, or the gain would be booked
 * under the next one.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.DailyGift;
using Brimvale.Common.GrowthHub;
using Brimvale.Common.Mining;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Shop;
using Brimvale.Common.Tutorial;

namespace Brimvale.Testing;

/// <summary>All that a sensible player does between two battles, through the services.</summary>
/// <param name="raisesAll">Every hero whose mark invites to it, the first one first.</param>
sealed partial class Chores(Career career, Ledger ledger, bool raisesAll)
{
    const EAnalyticsPlacementType Placement = default;

    /// <summary>Kept back for a hero or a revive, as people do.</summary>
    const int SavedDiamonds = 250;

    /// <summary>
    /// Ends the rounds even if each of them brings a new level.
    /// </summary>
    const int MostRounds = 6;

    string _chore = "";

    /// <summary>It doesn't answer, or has no date by which a week could begin.</summary>
    public bool DoesWithoutServer { get; set; }

    Action[] NeedServer => [VisitServerEvents, LookAfterGuild, TakeRaidRewards];

    TestGame Game => career.Game;
    IPlayerLevelService Levels => Game.Get<IPlayerLevelService>();
    ITutorialService Lessons => Game.Get<ITutorialService>();
    /// <summary>
    /// Negative when less than the reserve is held, so that a comparison with a price fails by
    /// itself: 200 held gives -50.
    /// </summary>
    long SpareDiamonds => Game.Get<IDiamondsService>().GetAmount() - SavedDiamonds;

    /// <summary>A level's chest brings shards, which bring stars, which may bring another level.</summary>
    public void DoAll()
    {
        Action[] chores =
        [
            OpenPacks, OpenLevelChests, TakeGifts, TakeSeasonRewards, TakeFunds, TakeWhatIsFreeInTheShop, UpgradeCards, VisitTheBazaar,
            BuyAPack, UpgradeCards, GrowHeroes, OpenGearChests, GrowGear, Dig, GrowPets, RunRaces, VisitServerEvents, TakeRushPrizes,
            TakePresents, ReadPost, LookAfterGuild, TakeRaidRewards, OpenLeague, HearOfTheSeason, ArmTroops,
        ];
        // Books what battles and screens have brought, before the first chore could be credited
        // with it.
        ledger.Update();
        // The -1 lets the first round run. Another follows only if the level has changed during
        // the last: from 3 to 4 in round one, still 4 after round two, and it ends.
        for (var (round, level) = (0, -1); round < MostRounds && level != Levels.GetPlayerLevel(); round++)
        {
            level = Levels.GetPlayerLevel();
            // NeedServer makes new delegates on each reading, but delegates to the same method of
            // the same object are equal, so Contains finds them.
            foreach (var chore in chores.Where(chore => !DoesWithoutServer || !NeedServer.Contains(chore)))
            {
                // The method's name becomes the source in the ledger: both runs of UpgradeCards
                // are booked together, and renaming a chore renames its source.
                _chore = chore.Method.Name;
                chore();
                ledger.Update(_chore);
            }
        }
    }

    /// <summary>Takes a prize that can be had only once.</summary>
    void Take(string prize, Action claim)
    {
        // Signed first, so that a second claim throws before anything is paid.
        ledger.Sign(prize);
        ledger.Weigh(_chore, claim);
    }

    static void Grant(IEnumerable<IReward> rewards)
    {
        foreach (var reward in rewards) reward.Claim(Placement, EAnalyticsRewardSourceType.gameplay);
    }

    void GoHome()
    {
        using var player = new AutoPlayer(Game);
        player.GoHome();
    }

    /// <summary>For what may need a short break first.</summary>
    void Await(Action<Action> start)
    {
        var isDone = false;
        start(() => isDone = true);
        Game.RunUntil(() => isDone);
        ledger.Update(_chore);
    }

    /// <summary>Presses "claim", and signs for the prize if it has been paid: the game may end before.</summary>
    void Claim(string prize, Func<bool> isPaid)
    {
        // The finally block looks at isPaid even when an exception cuts the run short, so a prize
        // already paid is signed for, and a second payment later would be noticed.
        try
        {
            ledger.Weigh(_chore, () =>
            {
                Game.Player.Press("claim");
                Game.RunUntil(isPaid);
            });
        }
        finally
        {
            if (isPaid()) ledger.Sign(prize);
        }
        ledger.Update(_chore);
    }

    T Await<T>(Task<T> task)
    {
        Game.RunUntil(() => task.IsCompleted);
        return task.Result;
    }

    /// <summary>For what asks the server, which never refuses a sensible player.</summary>
    void AwaitEither(Action<Action, Action> call) =>
        Await(done => call(done, () => throw new InvalidOperationException(
            $"The server has refused something:\n{string.Join('\n', Game.Log.Warnings.TakeLast(5))}")));

    void OpenPacks()
    {
        var packs = Game.Get<IPurpleStarsDailyPacksService>();
        for (packs.CreditPendingPurpleStars(); packs.CanOpenPack();)
        {
            // The lowest index not yet opened: with 0 and 1 open it is 2.
            var next = Enumerable.Range(0, int.MaxValue).First(index => !packs.IsPackOpened(index));
            packs.CreateAndClaimRandomRewards(next, out _, out _);
            packs.OpenPack(next);
        }
    }

    void OpenLevelChests()
    {
        // The service's count serves as the level of the next chest: at a count of 3 and player
        // level 4, the chests of levels 3 and 4 are opened, if the count goes up by one each time.
        while (Levels.GetOpenedRewards() is var level && level <= Levels.GetPlayerLevel())
        {
            var rewards = 0;
            ledger.Weigh(_chore, () => rewards = Levels.OpenNextReward().Count);
            // No rewards means no progress, so the loop ends here and no receipt is signed.
            if (rewards == 0) break;
            ledger.Sign($"chest of level {level}");
        }
        Levels.SetLastLevelSeen(Levels.GetPlayerLevel());
    }

    void TakeGifts()
    {
        var gifts = Game.Get<IDailyGiftService>();
        if (Game.Get<IMainChapterService>().GetTopCompletedChapter() + 1 < Lessons.GetChapterIndexForDailyGift()) return;
        // A negative index means that no gift is open. The loop counts on the new status to take
        // this day out of the next search.
        while (gifts.GetFirstUnlockedRewardIndex() is >= 0 and var day)
        {
            gifts.SetRewardStatus(day, DailyGiftStatus.Claimed);
            Take($"gift {day}", () => Grant([gifts.GetGift(day)!]));
        }
    }

    void TakeSeasonRewards()
    {
        var pass = Game.Get<ISeasonPassService>();
        if (pass.ShouldChangeSeason()) pass.ChangeSeasonAndGetRewards();
        if (!Lessons.GetIsSeasonPassCompleted()) return;
        foreach (var tier in Enum.GetValues<SeasonPassTier>())
        {
            for (var level = 1; level <= pass.GetLevelsCount(); level++)
            {
                if (!pass.CanClaimReward(tier, level)) continue;
                // The season is part of the name, since tiers and levels come again in the next
                // one.
                Take($"season {pass.GetCurrentSeason()}, {tier}, level {level}", () => pass.ClaimReward(tier, level));
            }
        }
        pass.ClaimEndChestRewards();
    }

    void TakeFunds()
    {
        var hub = Game.Get<IGrowthHubService>();
        foreach (var stage in hub.FundItems.Where(fund => hub.IsAvailable && !fund.IsLocked).SelectMany(fund => fund.AllStageItems))
            ledger.Weigh(_chore, () => Grant(stage.TryClaimAllRewards()));
    }

    bool IsShopOpen => Game.Get<IMainChapterService>().GetTopCompletedChapter() + 1 >= Lessons.GetChapterIndexForShop();

    void TakeWhatIsFreeInTheShop()
    {
        if (!IsShopOpen) return;
        var diamonds = Game.Get<IDiamondsShopService>();
        while (diamonds.CanClaimRewardedAdDiamonds()) Await(done => diamonds.ClaimRewardedAdDiamonds(_ => done(), default, Placement));
        foreach (var coins in Game.Get<ICoinsShopService>().GetCoinsShopItemServices())
            while (coins.CanGetFreeCoins() || coins.CanWatchRewardedVideoForCoins())
                Await(done => coins.TryToClaimCoins(_ => done(), ERewardedVideoTag.FreeCoins, Placement));
    }

    // Coins go to the bazaar only after the cards have had theirs.
    void VisitTheBazaar()
    {
        var bazaar = Game.Get<IBulkSaleService>();
        if (!IsShopOpen || !bazaar.IsBulkSaleAvailable() || !bazaar.HasFreeItem) return;
        foreach (var stall in bazaar.GetBulkSaleItems().OrderBy(stall => stall.GetCurrencyType()).ThenBy(stall => stall.GetInitialPrice())
            .ToList())
        {
            // Worked out anew for each stall, so earlier purchases are already taken off. Any
            // currency but diamonds is measured against the coins.
            var purse = stall.GetCurrencyType() == GenericBulkSaleCurrencyType.Diamonds ? SpareDiamonds
                : (long)Game.Get<ICoinsService>().GetAmount();
            if (!stall.IsPurchased() && (stall.IsFree() || stall.GetDiscountedPrice() <= purse))
                Await(done => stall.TryPurchase((_, _) => done()));
        }
    }

    void BuyAPack()
    {
        var packs = Game.Get<ICardPacksShopService>().CardPacksShopServiceItems.Where(pack => IsShopOpen && pack.AreAllRewardsAvailable());
        // Only the dearest pack is considered; if it costs more than can be spared, no cheaper one
        // is bought instead.
        if (packs.MaxBy(pack => pack.DiamondPrice) is { } best && best.DiamondPrice <= SpareDiamonds) best.TryPurchasePack(null, Placement);
    }

    void Dig()
    {
        var mine = Game.Get<IMiningService>();
        // Goes on while either claim reports a payment. The callbacks have to run within the calls
        // themselves, as the flag is read right after them.
        for (var isPaid = true; isPaid && mine.IsMiningRewardAvailable();)
        {
            // The mine pays with tools, too.
            UseTools(mine, Game.Get<IMiningToolsService>());
            isPaid = false;
            mine.TryClaimCurrentDepthReward(_ => isPaid = true);
            mine.TryClaimCurrentMiningReward(_ => isPaid = true);
        }
    }

    static void UseTools(IMiningService mine, IMiningToolsService tools)
    {
        foreach (var tool in new[] { MiningToolType.Bomb, MiningToolType.Drill, MiningToolType.Pickaxe })
        {
            while (tools.GetMiningToolAmount(tool) > 0)
            {
                // A find that is in reach, or else the softest way down.
                var aim =
                    mine.GetMiningBlocks().FirstOrDefault(block => block.CanBeHit() && block.IsReachable() && block.GetReward() != null)
                    ?? mine.GetBlocksForQuickMining().Where(block => block.CanBeHit()).MinBy(block => block.GetCurrentHP())!;
                // The blows are dealt in the purchase's callback, and the digging is finished
                // before the next aim is chosen from the blocks.
                tools.TryPurchase(tool, () => mine.OweBlows(mine.GetBlocksForTool(tool, aim), tools.GetMiningToolDamage(tool)), null);
                mine.FinishDigging();
            }
        }
    }
}
