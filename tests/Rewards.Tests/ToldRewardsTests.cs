/*
 * Grants the rewards defined in the content one after another and checks that what GrantRewards
 * tells equals what the player has gained. Holdings is read before and after each grant, and the
 * told infos are summed under the names that NameOf gives them. The two sides meet by those names
 * alone, so NameOf and Holdings must spell them alike. One game is kept throughout the test, so
 * the holdings pile up.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Rewards.Tests;

public sealed class ToldRewardsTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 40);

    public void Dispose() => _game.Dispose();

    /// <summary>Over and over, so that heroes and cards fill up and pass on what they cannot take.</summary>
    [Fact]
    public void WhatThePanelsTellOfEveryRewardInTheContentIsWhatThePlayerHasGained()
    {
        var written = _game.Get<DefinitionLibrary>().All<RewardDefinition>();
        // Goes through the list three times, so a definition meets its own earlier effects: with
        // 10 definitions, round 23 grants the one at index 3 for the third time.
        for (var round = 0; round < 3 * written.Count; round++)
        {
            var definition = written[round % written.Count];
            var before = Holdings();
            var told = _game.Get<IRewardsService>()
                .GrantRewards(definition.GetReward(_game.Get<Container>()), EAnalyticsPlacementType.mail).All
                .GroupBy(NameOf)
                .ToDictionary(kind => kind.Key, kind => kind.Aggregate(BigInteger.Zero, (sum, info) => sum + AmountOf(info)));
            _game.ThrowOnErrors();
            // Goes by what is held, so a gain that was not told fails as well as one told wrongly.
            // A told kind that Holdings doesn't list is not compared.
            foreach (var (name, amount) in Holdings())
            {
                // A hero or card that had no entry before the grant counts from zero.
                var gained = amount - before.GetValueOrDefault(name);
                Assert.True(gained == told.GetValueOrDefault(name), $"{definition}: {gained} {name}, told {told.GetValueOrDefault(name)}");
            }
        }
    }

    /// <summary>
    /// An info that carries no amount counts as one thing.
    /// </summary>
    static BigInteger AmountOf(IRewardInfo info) => (info as IAmountRewardInfo)?.GetAmount() ?? 1;

    /// <summary>
    /// The specific infos come before the general case, since the reward type alone would lump the
    /// cards of different heroes together.
    /// </summary>
    static string NameOf(IRewardInfo info) => info switch
    {
        ISpecificHeroCardsRewardInfo cards => $"cards of {cards.GetHeroId()}",
        ISpecificCardUpgradeRewardInfo shards => $"shards of {shards.GetSkillCardId()}",
        ISpecificDesignsRewardInfo designs => $"designs of {designs.GetGearSlotType()}",
        _ => $"{info.GetRewardType()}",
    };

    Dictionary<string, BigInteger> Holdings()
    {
        var (keys, gear, designs) = (_game.Get<IChestKeysService>(), _game.Get<IGearService>(), _game.Get<IDesignsService>());
        Dictionary<ERewardType, BigInteger> counted = new()
        {
            [ERewardType.Coins] = _game.Get<ICoinsService>().GetAmount(),
            [ERewardType.Diamonds] = _game.Get<IDiamondsService>().GetAmount(),
            [ERewardType.HeroTokens] = _game.Get<IHeroTokensService>().GetAmount(),
            [ERewardType.BlueStar] = _game.Get<IBlueStarsService>().GetAmount(),
            [ERewardType.CharmKey] = _game.Get<ICharmKeysService>().GetAmount(),
            [ERewardType.SGearTokens] = _game.Get<ISGearTokensService>().Amount,
            [ERewardType.PetEggs] = _game.Get<IPetEggsService>().Amount,
            [ERewardType.PetFood] = _game.Get<IPetFoodService>().Amount,
            [ERewardType.SpiritStones] = _game.Get<ISpiritStonesService>().Amount,
            [ERewardType.EverStones] = _game.Get<IEverStonesService>().Amount,
            [ERewardType.RareChestKeys] = keys.GetRareKeysAmount(),
            [ERewardType.EpicChestKeys] = keys.GetEpicKeysAmount(),
            [ERewardType.SChestKeys] = keys.GetSKeysAmount(),
            [ERewardType.SpecificGear] = gear.RegularItems.Count,
        };
        // Turns the enum keys into the text that NameOf falls back to, such as Coins; cards,
        // shards and designs are added below under its other names.
        var held = counted.ToDictionary(kind => $"{kind.Key}", kind => kind.Value);
        foreach (var hero in _game.Get<IHeroesService>().GetHeroServiceItems())
            held[$"cards of {hero.GetDefinitionId()}"] = hero.GetHeroCardsAmount();
        foreach (var card in _game.Get<ICardUpgradeService>().GetUnlockedItems())
            held[$"shards of {card.DefinitionId}"] = card.ShardsAmount;
        foreach (var slot in Enum.GetValues<GearSlotType>()) held[$"designs of {slot}"] = designs.GetDesignsAmount(slot);
        return held;
    }
}
