/*
 * Notes the day on which each feature of a career is first seen open. Look takes a game and a day,
 * asks the game's own services through the predicates in Features, and writes the day under the
 * feature's name in Days if none is there yet. A day once written is not moved, so Look has to be
 * called with rising days, and a feature that opens between two calls gets the later one's day.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Common.Campaign;
using Brimvale.Common.GrowthHub;
using Brimvale.Common.Guild;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Tutorial;

namespace Brimvale.Testing;

/// <summary>When a career's features open.</summary>
public sealed class Openings
{
    /// <summary>
    /// The names become keys of Days, so two entries with one name would share the day of whichever
    /// opened first.
    /// </summary>
    static readonly (string Name, Func<TestGame, bool> IsOpen)[] Features =
    [
        ("heroes", game => HasLevel(game, FeatureEnum.Heroes)),
        ("gift calendar", game => NextChapter(game) >= game.Get<ITutorialService>().GetChapterIndexForDailyGift()),
        ("season pass", game => game.Get<ITutorialService>().GetIsSeasonPassCompleted()),
        ("gear", game => HasLevel(game, FeatureEnum.Gear)),
        ("shop", game => NextChapter(game) >= game.Get<ITutorialService>().GetChapterIndexForShop()),
        ("funds", game => game.Get<IGrowthHubService>().IsAvailable),
        ("jokers", game => HasLevel(game, FeatureEnum.Jokers)),
        ("pets and mine", game => HasLevel(game, FeatureEnum.Pets)),
        ("events", game => game.Get<IBattleRushService>().IsUnlocked),
        ("bounty road", game => game.Get<IBountyRoadService>().IsUnlockedRevamp()),
        ("guilds", game => game.Get<IGuildService>().FeatureIsUnlocked),
        ("S gear", game => HasLevel(game, FeatureEnum.SGear)),
        ("league", game => game.Get<ITutorialService>().GetIsPantheonUnlockedByYellowStars()),
        ("infinite waves", game => game.Get<IInfiniteWavesService>().IsUnlocked),
    ];

    /// <summary>The day of each, counted from 1, in the order in which they are planned.</summary>
    public Dictionary<string, int> Days { get; } = [];

    internal void Look(TestGame game, int day)
    {
        // The key is checked first, so a feature already noted is not asked again.
        foreach (var (name, isOpen) in Features)
            if (!Days.ContainsKey(name) && isOpen(game)) Days[name] = day;
    }

    static bool HasLevel(TestGame game, FeatureEnum feature) => game.Get<IPlayerLevelService>().IsFeatureLevelReached(feature);
    /// <summary>
    /// With chapter 5 as the top completed one this gives 6, so a feature set to chapter 6 opens
    /// once 5 is done.
    /// </summary>
    static int NextChapter(TestGame game) => game.Get<IMainChapterService>().GetTopCompletedChapter() + 1;
}
