using Brimvale.Common.Costs;
using Brimvale.Common.GiftCards;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Tracks;

namespace Brimvale.Features.GiftCards;

/// <summary>Which gift cards there are, in their order.</summary>
public sealed class GiftCardsConfig : Definition
{
    public List<GiftCardConfig> GiftCardConfigs = [];
}

/// <summary>What a card is called. Its identifier is saved.</summary>
public sealed class GiftCardDefinition : Definition
{
    public string CardDefinitionId = "";
    public EGiftCardType CardType;
    public StringWithTranslation DisplayName = StringWithTranslation.Empty;

    /// <summary>Each of these three has {0} for a number of days.</summary>
    public StringWithTranslation AccumulatedUnclaimedDaysText = StringWithTranslation.Empty,
        DurationDescription = StringWithTranslation.Empty, DaysLeftDescription = StringWithTranslation.Empty;

    public List<StringWithTranslation> CardBenefitsDescriptions = [];
}

/// <summary>What a card costs and pays.</summary>
public sealed class GiftCardConfig : Definition
{
    public GiftCardDefinition GiftCardDefinition;

    /// <summary>Days that are missed are kept, and paid together.</summary>
    public bool StackDailyRewards;

    public bool IsLifetime;
    public int DurationDays;

    /// <summary>Every player has it from the start.</summary>
    public bool IsFree;

    public IAPProductDefinition? IAPProductDefinition;

    /// <summary>How many times its price the card's rewards are worth.</summary>
    public float CardRewardsValue;

    public List<MetaStatsBonus> PassiveBonuses = [];

    List<TrackReward> _immediateRewards = [];
    List<TrackReward> _dailyRewards = [];

    public List<IReward> GetImmediateRewards(Container container) => Generate(_immediateRewards, container, 1);

    public List<IReward> GetDailyRewards(Container container, int daysUnclaimed) =>
        Generate(_dailyRewards, container, Math.Max(1, daysUnclaimed));

    protected override void OnLoaded()
    {
        if (GiftCardDefinition == null) throw new FormatException($"GiftCardConfig {Id} has no GiftCardDefinition assigned.");
    }

    static List<IReward> Generate(List<TrackReward> entries, Container container, int days) =>
        [.. entries.Select(entry => entry.GenerateReward(container, days)).OfType<IReward>()];
}
