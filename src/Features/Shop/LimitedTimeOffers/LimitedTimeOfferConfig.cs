using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Offers;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.LimitedTimeOffers;

public class LimitedTimeOfferConfig : OfferConfigBase, ILimitedTimeOfferConfig
{
    /// <summary>The weekdays, by the server's clock, on which it can be drawn.</summary>
    List<DayOfWeek> _launchDays = [];

    /// <summary>For whoever adds it by hand; a drawn offer always ends at midnight.</summary>
    int _durationInDays = 1;

    int _popupPriority = ShopPopupPriority.Default.Value;

    public List<DayOfWeek> GetLaunchDays() => _launchDays;

    public int GetDurationInDays() => Math.Max(_durationInDays, 1);

    public override int GetShopPopupPriority() => _popupPriority;

    /// <summary>None at all if one of them can't be made, such as a new hero for a player who has every one.</summary>
    public override List<IReward> GetRewards(Container container)
    {
        var made = _rewards.ConvertAll(definition => definition.GetReward(container).ToList());
        return made.Exists(part => part.Count == 0) ? [] : [.. made.SelectMany(part => part)];
    }
}

/// <summary>For a player who has jokers and a card that wants some, and has passed the chapter or lost in it.</summary>
public class SpecificJokersLimitedTimeOfferConfig : LimitedTimeOfferConfig
{
    int _unlockChapter = 5;
    IMainChapterInfoProvider _chapters;
    IPlayerStatisticService _statistics;
    IPlayerLevelService _levels;
    ICardUpgradeService _cards;

    public override bool IsAvailable()
    {
        var top = _chapters.GetTopCompletedChapter();
        return _levels.IsFeatureLevelReached(FeatureEnum.Jokers) && !_cards.NoMoreCardsToDrop()
            && (top > _unlockChapter || (top == _unlockChapter && _statistics.GetLoseCountOnChapter(_unlockChapter) > 0));
    }

    void Construct(IMainChapterInfoProvider chapters, IPlayerStatisticService statistics, IPlayerLevelService levels,
        ICardUpgradeService cards) =>
        (_chapters, _statistics, _levels, _cards) = (chapters, statistics, levels, cards);
}

/// <summary>A mixed bundle holds jokers too.</summary>
public sealed class MixedLimitedTimeOfferConfig : SpecificJokersLimitedTimeOfferConfig;

public sealed class SGearTokenLimitedTimeOfferConfig : LimitedTimeOfferConfig
{
    IPlayerLevelService _levels;

    public override bool IsAvailable() => _levels.HasUnlocked(FeatureEnum.SGear);

    void Construct(IPlayerLevelService levels) => _levels = levels;
}

public sealed class SpecificHeroExpPackLimitedTimeOfferConfig : LimitedTimeOfferConfig
{
    int _unlockChapter = 6;
    IMainChapterInfoProvider _chapters;

    public override bool IsAvailable() => _chapters.GetTopCompletedChapter() >= _unlockChapter;

    void Construct(IMainChapterInfoProvider chapters) => _chapters = chapters;
}
