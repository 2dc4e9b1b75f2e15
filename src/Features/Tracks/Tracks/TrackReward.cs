/*
 * Turns a table entry of kind and amount into a reward made by the rewards service. GenerateReward
 * uses the amount as it stands, times a multiplier. GenerateRewardOfWorth reads it as diamonds,
 * converts it at the current rates and passes a new entry to GenerateReward. Both return null when
 * the amount is below 1, except that GenerateReward looks at no amount for a card pack.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.Jokers;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Tracks;

public enum ETrackRewardType
{
    /// <summary>
    /// Names without a number count on from the one before: Coins is 0, EpicChestKeys 6, PetFood 12
    /// and CardPack 17. A name put in between would shift those after it, up to the next explicit
    /// number.
    /// </summary>
    None = -1, Coins, Diamonds, HeroTokens, HeroCards, HeroUnlockCards, RareChestKeys, EpicChestKeys, RandomDesigns = 8,
    PetEggs = 11, PetFood, SpiritStones, EverStones, RareJoker, EpicJoker, CardPack,
}

/// <summary>A reward in a long table, written as a kind and an amount: of a fund, a gift card or a season.</summary>
public sealed class TrackReward
{
    public ETrackRewardType Type;
    public int Amount;

    /// <summary>For a card pack, which needs no amount.</summary>
    public PackCardRewardDefinition? CardPackRewardDefinition;

    public IReward? GenerateReward(Container container, int multiplier = 1)
    {
        // Handled before the amount is checked, since a pack may leave it at 0. Only the
        // definition's first reward is used, and the multiplier has no effect.
        if (Type == ETrackRewardType.CardPack) return CardPackRewardDefinition?.GetReward(container).FirstOrDefault();
        // The product is formed as a long and then capped: 2,000,000,000 times 2 gives
        // 2,147,483,647 instead of wrapping to a negative number.
        var (rewards, amount) = (container.Resolve<IRewardsService>(), int.CreateSaturating((long)Amount * multiplier));
        // An amount below 1 gives null before the kind is looked at; with a positive amount an
        // unknown kind throws. Hero tokens look up their prize by the plain Amount and multiply
        // the result, not the input.
        return amount < 1 ? null : Type switch
        {
            ETrackRewardType.None => null,
            ETrackRewardType.Coins => rewards.CreateCoinsReward(amount),
            ETrackRewardType.Diamonds => rewards.CreateDiamondsReward(amount),
            ETrackRewardType.HeroTokens => rewards.CreateHeroTokensReward(
                int.CreateSaturating((long)container.Resolve<IHeroTokenPrizes>().GetAmount(Amount) * multiplier)),
            ETrackRewardType.HeroCards => rewards.CreateRandomHeroCardsReward(amount),
            ETrackRewardType.HeroUnlockCards => rewards.CreateRandomHeroUnlockCardsReward(amount),
            ETrackRewardType.RareChestKeys => rewards.CreateRareChestKeysReward((uint)amount),
            ETrackRewardType.EpicChestKeys => rewards.CreateEpicChestKeysReward((uint)amount),
            ETrackRewardType.RandomDesigns => rewards.CreateRandomDesignsReward(amount),
            ETrackRewardType.PetEggs => rewards.CreatePetEggsReward(amount),
            ETrackRewardType.PetFood => rewards.CreatePetFoodReward(amount),
            ETrackRewardType.SpiritStones => rewards.CreateSpiritStonesReward(amount),
            ETrackRewardType.EverStones => rewards.CreateEverStonesReward(amount),
            ETrackRewardType.RareJoker => rewards.CreateJokersReward(JokerType.Rare, amount),
            ETrackRewardType.EpicJoker => rewards.CreateJokersReward(JokerType.Epic, amount),
            _ => throw new ArgumentOutOfRangeException(nameof(Type), $"Type: {Type}"),
        };
    }

    /// <summary>For a table whose amounts are diamonds: as much of the kind as those are worth.</summary>
    public IReward? GenerateRewardOfWorth(Container container)
    {
        var rates = container.Resolve<ICurrencyConversionService>();
        // Kinds without a rate here, such as Diamonds or the jokers, keep their amount unchanged.
        var amount = Type switch
        {
            ETrackRewardType.Coins => int.CreateSaturating(rates.GetCoinsForDiamondsAmount(Amount)),
            ETrackRewardType.HeroTokens => rates.GetHeroTokensForDiamondsAmount(Amount),
            ETrackRewardType.HeroCards => rates.GetHeroCardsForDiamondsAmount(Amount),
            ETrackRewardType.RareChestKeys => rates.GetRareChestKeysForDiamondsAmount((uint)Amount),
            ETrackRewardType.EpicChestKeys => rates.GetEpicChestKeysForDiamondsAmount((uint)Amount),
            ETrackRewardType.RandomDesigns => rates.GetDesignsForDiamondsAmount(Amount),
            ETrackRewardType.PetEggs => rates.GetPetEggsForDiamondsAmount(Amount),
            ETrackRewardType.PetFood => rates.GetPetFoodForDiamondsAmount(Amount),
            ETrackRewardType.SpiritStones => rates.GetSpiritStonesForDiamondsAmount(Amount),
            ETrackRewardType.EverStones => rates.GetEverStonesForDiamondsAmount(Amount),
            _ => (long)Amount,
        };
        // A positive worth always buys at least one: if the rate gives 0, the entry gets 1. Larger
        // results are capped to the range of int.
        return Amount < 1 ? null
            : new TrackReward { Type = Type, Amount = int.CreateSaturating(Math.Max(1, amount)) }.GenerateReward(container);
    }
}
