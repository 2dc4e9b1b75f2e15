using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Offers;

/// <summary>Questions about an offer's goods. A saved reward whose kind has left the game is null among them.</summary>
static class OfferRewards
{
    /// <summary>Whether it is one of the day's offers that bring a new hero.</summary>
    public static bool IsDailyHero(this EOfferType type) => type is EOfferType.RandomDefinedHeroUnlockLevel5
        or EOfferType.RandomDefinedHeroUnlockLevel7 or EOfferType.RandomDefinedHeroUnlockLevel9
        or EOfferType.RandomDefinedHeroUnlockLevel11;

    public static bool CanBeGiven(this IReward? reward) => reward is { CanBeSold: true };

    public static bool CanAllBeGiven(this List<IReward> rewards) => rewards.TrueForAll(CanBeGiven);

    /// <summary>The first hero who is among them.</summary>
    public static string? FindHeroId(this List<IReward> rewards) => rewards.First<ISpecificHeroRewardInfo>()?.GetHeroId();

    /// <summary>The first hero whose cards are among them.</summary>
    public static string? FindCardsHeroId(this List<IReward> rewards) => rewards.First<ISpecificHeroCardsRewardInfo>()?.GetHeroId();

    /// <summary>Whether the reward at that place is worth another number of diamonds in the two lists, or is in only one of them.</summary>
    public static bool DiffersInWorth(this List<IReward> rewards, List<IReward> others, int index) =>
        rewards.ElementAtOrDefault(index)?.GetDiamondsValue() != others.ElementAtOrDefault(index)?.GetDiamondsValue();

    /// <summary>Saved rewards, each as it would be now if that is more: prizes in hero tokens grow with the player.</summary>
    public static List<IReward> GrownTo(this List<IReward> saved, List<IReward> now) => [.. saved.Select((reward, index) =>
        !reward.IsClaimed() && now.ElementAtOrDefault(index) is { } grown && grown.IsMoreOf(reward) ? grown : reward)];

    static bool IsMoreOf(this IReward grown, IReward reward) =>
        (grown.GetPreview(), reward.GetPreview()) is (IAmountRewardInfo more, IAmountRewardInfo less)
        && more.GetRewardType() == less.GetRewardType() && more.GetAmount() > less.GetAmount();

    static T? First<T>(this List<IReward> rewards) where T : class =>
        rewards.Select(reward => reward?.GetRewardData()).OfType<T>().FirstOrDefault();
}
