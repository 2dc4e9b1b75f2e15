using Brimvale.Common.Data;
using Brimvale.Common.Funds;
using Brimvale.Common.GiftCards;
using Brimvale.Common.GrowthHub;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.SeasonPass;
using Newtonsoft.Json.Linq;

namespace Brimvale.Saves.Tests.Merges;

/// <summary>The saves of a player who has bought whatever lasts, and now leaves all presents lying, now stays away for weeks.</summary>
public sealed class SomeWeeks : IDisposable
{
    /// <summary>For some packs, which are left unopened; from visit to visit there are fewer.</summary>
    const int MostStars = 40, FewerEachTime = 5;

    readonly TestGame _game = new TestGame().SavesLoaded();

    public SomeWeeks()
    {
        using var career = new Career(seed: 1);
        career.BeginAt(chapter: 25);
        foreach (var (takesAll, daysToNext) in new[] { (true, 1), (false, 1), (true, 4), (false, 21), (false, 1), (true, 1) })
            career.VisitHome(() => BuyAndCopy(career.Game), daysToNext, takesAll);
    }

    /// <summary>One for each visit: by the name of its class, each document.</summary>
    public List<Dictionary<string, string>> Copies { get; } = [];

    /// <summary>Knows all that a save may hold, rewards for example.</summary>
    public IJsonSerializer Serializer => _game.Get<IJsonSerializer>();

    public void Dispose() => _game.Dispose();

    void BuyAndCopy(TestGame game)
    {
        var (pass, card) = (game.Get<ISeasonPassService>(), game.Get<IGiftCardsService>().GetGiftCardItem("diamonds")!);
        var (days, fund) = (game.Get<ISpecialDaysEventService>(), game.Get<IGrowthHubService>().FundItems[0].AllStageItems[0]);
        if (!pass.TierIsUnlocked(SeasonPassTier.PremiumTier1)) pass.ActivatePremium();
        if (!card.IsActive) card.ActivateFromReward();
        if (!fund.GetFundTrackIsPurchased(EFundTrackType.Tier1)) Pay(() => fund.TryPurchase(EFundTrackType.Tier1, null));
        if (days.IsEventAvailable() && !days.IsPremiumPurchased()) Pay(() => days.TryPurchasePremium(null, null));
        game.GatherStars(MostStars - FewerEachTime * Copies.Count);
        Copies.Add(JObject.Parse(game.Get<IDataHandler>().SerializeDataToJson()).ToObject<Dictionary<string, string>>()!);

        void Pay(Action buy)
        {
            buy();
            game.Player.PressWhenReady("pay");
            game.World.Run(1);
        }
    }
}
