/*
 * Decides whether a revive may be bought for diamonds, prices it and counts it. Price and count
 * both go through the repository, which wipes the count on a new server day before it answers. The
 * price has to be read before the revive is counted, since counting makes the next one dearer.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.ReviveForDiamonds;

/// <summary>The first revive of a server day has one price; each further one costs a step more.</summary>
public sealed class ReviveForDiamondsPrices : Definition
{
    public int DiamondCostForFirstRevive = 50;
    public int DiamondCostForAdditionalReviveInSameDay = 50;
}

public sealed class ReviveForDiamondsService(
    ReviveForDiamondsPrices prices, ReviveForDiamondsRepository repository, IDateTimeService time, IMainChaptersBattleService battle,
    IMainChapterService chapters, ITutorialService tutorial, GameConfig config) : IReviveForDiamondsService
{
    /// <summary>
    /// Unless the config lets the first revive cost diamonds, one revive must already have been
    /// used in the battle.
    /// </summary>
    public bool IsReviveForDiamondsAvailable() => config.ReviveForDiamondsConfig.IsEnabled
        && chapters.GetTopCompletedChapter() + 1 >= tutorial.GetChapterIndexForShop()
        && (config.ReviveForDiamondsConfig.IsFirstReviveAvailableForDiamondsInsteadOfRv || battle.GetReviveUsedCount() > 0);

    /// <summary>
    /// With the default 50 and 50, the first revive of a day costs 50 + 0 * 50 = 50 and the third
    /// 50 + 2 * 50 = 150.
    /// </summary>
    public int CalculateDiamondCostForRevive() =>
        prices.DiamondCostForFirstRevive + repository.CountOnDayOf(time.ServerNow) * prices.DiamondCostForAdditionalReviveInSameDay;

    public void IncrementDiamondsRevivesCountUsedToday() => repository.CountRevive(time.ServerNow);
}
