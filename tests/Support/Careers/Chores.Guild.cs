/*
 * Does a lone player's share of guild and league work between battles. LookAfterGuild founds a
 * guild if there is none, waits for its handler, fetches and claims quests and achievements, then
 * turns the jar and shops last, so that the tokens just earned can be spent. The other chores
 * stand by themselves: two press through a screen to be paid, one settles the league's lessons and
 * one equips the troops. One-time prizes are signed in the ledger, which throws if the same name
 * comes twice.
 */
using BackendHttp;
using Brimvale.Common.Currencies;
using Brimvale.Common.Guild;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Rewards;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;

namespace Brimvale.Testing;

// The guild, of which the player is the only member, and the league's armoury.
sealed partial class Chores
{
    IGuildService Guilds => Game.Get<IGuildService>();

    void LookAfterGuild()
    {
        if (!Guilds.FeatureIsUnlocked) return;
        if (!Guilds.HasGuild()) FoundGuild();
        var (quests, achievements) = (Game.Get<IGuildQuestService>(), Game.Get<IGuildAchievementService>());
        Game.RunUntil(() => Guilds.GetPlayerGuildHandler() != null);
        AwaitEither(quests.Fetch);
        AwaitEither(achievements.Fetch);
        // Part of each quest's receipt, so that the same quest id can be paid again in another
        // week but not twice in this one.
        var week = quests.GetQuestInstanceId();
        // Copied first, because claiming may change the states that the query reads.
        foreach (var quest in quests.GetQuests().Where(quest => quest.State == GuildQuestState.Completed).ToList())
        {
            var name = $"quest {quest.QuestId} of {week}";
            AwaitEither((done, failed) => quests.ClaimQuest(quest.QuestId, () => Pay(name, quest.TokenReward, done), failed));
        }
        foreach (var (id, tier) in achievements.GetAchievements().SelectMany(each => each.Tiers.Select(tier => (each.AchievementId, tier)))
            .Where(each => each.tier.Status == GuildAchievementTierStatus.Claimable).ToList())
        {
            var tokens = achievements.GetServerConfigs()![id].Tiers[tier.TierIndex].CoinReward;
            var name = $"tier {tier.TierIndex} of {id}";
            AwaitEither((done, failed) => achievements.ClaimTier(id, tier.TierIndex, () => Pay(name, tokens, done), failed));
        }

        TurnTheJar();
        BuyGuildWares();

        void Pay(string prize, long tokens, Action done)
        {
            // Runs in the callback for success, so nothing is signed or granted for a claim that
            // is refused. The call of done comes last, since AwaitEither waits for it and then
            // updates the ledger.
            ledger.Sign(prize);
            if (tokens > 0) Grant([Game.Get<IRewardsService>().CreateGuildTokensReward((int)tokens)]);
            done();
        }
    }

    void BuyGuildWares()
    {
        // As its screen does: a card may have had its last shards since.
        var shop = Game.Get<IGuildShopService>();
        shop.RefreshNow();
        foreach (var ware in shop.GetSlots().OrderBy(ware => ware.PriceInGuildTokens).ToList())
        {
            // The slot is read again for each purchase, as stock and wallet change. Cheap wares go
            // first: with 100 tokens and prices of 30 and 80, the first is bought up to three
            // times, and the second can't be paid for after even one of them.
            while (shop.TryGetSlot(ware.SlotIndex, out var slot) && slot is { IsSoldOut: false, IsRewardAvailable: true }
                && slot.PriceInGuildTokens <= Game.Get<IGuildTokensService>().GetAmount())
            {
                shop.TryPurchaseSlot(ware.SlotIndex, (result, _) =>
                {
                    if (!result.HasSucceeded) throw new InvalidOperationException($"The guild's shop refused {slot.RewardType}.");
                });
            }
        }
    }

    void FoundGuild()
    {
        var price = Game.Get<IDiamondsService>().CreateCost(Guilds.GetConfig().GetCreationCost());
        if (!price.IsAffordable()) return;
        // The diamonds are taken in the callback for success, so a refusal costs nothing.
        AwaitEither((done, failed) => Guilds.CreateGuild("Oak", "We try.", "teal", "owl", GuildJoiningPolicy.OPEN, 0, () =>
        {
            price.TryPurchase(null, Placement);
            done();
        }, failed));
    }

    void TurnTheJar()
    {
        var jar = Game.Get<IGuildEffortService>();
        Game.RunUntil(() => jar.GetEventStage() != null);
        if (jar.GetEventStage()!.CanClaim())
        {
            // Kept before the claim, which may move the event on to another stage.
            var filling = jar.GetEventStage()!.GetStageID();
            AwaitEither((done, failed) => jar.Claim(() =>
            {
                ledger.Sign($"jar {filling}");
                Grant(jar.GetConfig().GetRewards(Game.Get<Container>()));
                done();
            }, failed));
        }

        var price = Game.Get<IDiamondsService>().CreateCost(jar.GetConfig().GetDiamondTurnPrice());
        // The stage is read again, as the claim above may have changed it.
        if (!jar.GetEventStage()!.CanContribute(jar.LastResetDate()) || !price.IsAffordable()) return;
        AwaitEither((done, failed) => jar.Contribute(() =>
        {
            price.TryPurchase(null, Placement);
            done();
        }, failed));
    }

    // Its screen has the only way to the rewards.
    void TakeRaidRewards()
    {
        var raid = Game.Get<IGuildBossRaidService>();
        if (raid.GetBossRaidData().State != EGuildBossRaidState.Finished || Guilds.GetPlayerGuildHandler() is not { } guild) return;
        GoHome();
        Game.Get<IGuildPanelHandler>().OpenGuildBossRaidPanel(guild);
        // Either the button appears, or the raid leaves its finished state by itself while the
        // panel opens; in that case nothing is pressed or signed.
        Game.RunUntil(() => Game.Player.CanPress("claim") || !IsOver());
        if (IsOver()) Claim($"raid {raid.GetBossRaidData().EventID}", () => !IsOver());

        bool IsOver() => raid.GetBossRaidData().State == EGuildBossRaidState.Finished;
    }

    void OpenLeague()
    {
        var (lessons, matches) = (Game.Get<ITutorialService>(), Game.Get<IPantheonSeasonService>().MatchHistoryCount);
        // The lessons are marked as done without being played. Contests.PlayLeague asks for the
        // intro and starts no match before it.
        if (lessons.GetIsPantheonUnlockedByYellowStars() && !lessons.GetPantheonIntroCompleted())
        {
            lessons.SetPantheonIntroCompleted(true);
            lessons.SetPantheonEnterGameplayCompleted(true);
            lessons.SetPantheonGameplayCompleted(true);
        }
        if (matches >= Game.Get<IPantheonArmoryConfig>().RequiredGamesForArmory) lessons.SetPantheonArmoryCompleted(true);
    }

    // The league's tab pays for a season that is over as soon as it opens.
    void HearOfTheSeason()
    {
        var season = Game.Get<IPantheonSeasonService>();
        if (!Game.Get<ITutorialService>().GetPantheonArmoryCompleted() || season.PreviousSeasonSummary is not { } summary) return;
        GoHome();
        Game.Player.PressWhenReady("leagueTab");
        Game.RunUntil(() => Game.Player.CanPress("claim"));
        // The summary doubles as proof of payment: once the service shows another one, or none,
        // the prize counts as paid.
        Claim($"the league's season before {season.SeasonId}", () => season.PreviousSeasonSummary != summary);
    }

    void ArmTroops()
    {
        if (!Game.Get<ITutorialService>().GetPantheonArmoryCompleted()) return;
        // OfType also drops the empty places, whose unit is null.
        var slots = Game.Get<IPantheonUnitsService>().AllSlots.Select(place => place.EquippedPantheonUnitServiceItem)
            .OfType<IPantheonUnitServiceItem>().SelectMany(troop => troop.AllModifierSlots).ToList();
        foreach (var slot in slots)
        {
            if (!slot.IsUnlocked && slot.UnlockCostInfo?.IsAffordable() == true) slot.TryUnlock(_ => { });
            if (!slot.IsUnlocked) continue;
            // Only an empty slot gets a charm, the first that can be unlocked and paid for. A
            // charm already in place stays and is levelled below.
            if (slot.EquippedModifierServiceItem == null
                && slot.AllModifiers.FirstOrDefault(each => each.IsAvailableForUnlock && each.UnlockCostInfo.IsAffordable()) is { } charm)
            {
                charm.TryUnlock(_ => { });
                slot.EquipModifier(charm);
            }
            while (slot.EquippedModifierServiceItem != null && slot.LevelUpCostInfo?.IsAffordable() == true) slot.TryLevelUp(_ => { });
        }
    }
}
