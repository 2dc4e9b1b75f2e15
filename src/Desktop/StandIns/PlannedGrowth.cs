using System.Globalization;
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.Heroes;
using Brimvale.Common.MetaStats;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Utilities;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Desktop.StandIns;

/// <summary>
/// Stands in for the screens on which players will level heroes, upgrade cards and wear gear: the chapters themselves grant the growth
/// that their difficulty assumes. The sheet has one row a chapter: what the player has on arriving there, and what a win there pays.
/// </summary>
public sealed class PlannedGrowth(ContentFolder content, IMainChapterService chapters, IHeroesService heroes,
    IBlueStarsService blueStars, Lazy<IRewardsService> rewards)
    : IChapterEndRewardSource, ICheatPage, IMetaStatsProvider, IInitializable, IDisposable
{
    const string Sheet = "data/chapters/planned-growth.csv";
    const int WavesForConsolation = 8;
    const float ConsolationShare = 0.62f;

    readonly List<Plan> _plans = CsvParser.Load(content, Sheet, Plan.Read);

    public event Action? OnStatsChanged;

    public string Title => "Campaign";

    Plan Current => Before(chapters.GetTopCompletedChapter() + 1);

    public void Initialize() => chapters.OnTopCompletedChapterChanged += OnChapterWon;
    public void Dispose() => chapters.OnTopCompletedChapterChanged -= OnChapterWon;

    /// <summary>For balancing and tests: makes this the save of a player who has just arrived at the chapter.</summary>
    public void SetSaveToPlanBefore(int chapter)
    {
        chapters.SetIsChapterLevelInProgress(false);
        chapters.SetTopCompletedChapter(chapter - 1);
        chapters.SetTopCompletedWave(0);
        chapters.SetSelectedChapterLevel(chapter);
        blueStars.SetAmount(Current.BlueStars);
        foreach (var hero in heroes.GetHeroServiceItems()) hero.SetLevel(Current.HeroLevel);
    }

    /// <summary>The usual pay, or more for a player who would otherwise arrive at the next chapter behind the plan.</summary>
    public IEnumerable<IReward> CreateWinRewards(int chapter)
    {
        var behind = Before(chapter + 1).BlueStars - blueStars.GetAmount();
        return [rewards.Value.CreateBlueStarsReward(Math.Max(Before(chapter).StarsPerWin, behind))];
    }

    public IEnumerable<IReward> CreateLoseRewards(int chapter, int waveIndex) => waveIndex < WavesForConsolation
        ? []
        : [rewards.Value.CreateBlueStarsReward((long)MathF.Round(Before(chapter).StarsPerWin * ConsolationShare))];

    public IEnumerable<Cheat> GetCheats() =>
        [CheatNumber.Chapter("Arrive at chapter, grown as planned", chapters.GetTopCompletedChapter() + 1, SetSaveToPlanBefore)];

    public IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers() => new[] { SA.Attack, SA.Health, SA.Defense }
        .Select(stat => new MetaStatModifier(stat, new StatModifier(Current.BonusPercent, StatModType.PercentMult), nameof(PlannedGrowth)));

    Plan Before(int chapter) => _plans[Math.Clamp(chapter, 1, _plans.Count) - 1];

    void OnChapterWon()
    {
        foreach (var hero in heroes.GetHeroServiceItems().Where(hero => hero.GetLevel() < Current.HeroLevel))
        {
            hero.SetLevel(Current.HeroLevel);
        }

        OnStatsChanged?.Invoke();
    }

    /// <param name="BonusPercent">What gear and card upgrades are planned to add to attack, health and defence.</param>
    sealed record Plan(int HeroLevel, int BlueStars, int BonusPercent, int StarsPerWin)
    {
        public static Plan Read(Dictionary<string, string> row)
        {
            return new Plan(Cell(nameof(HeroLevel)), Cell(nameof(BlueStars)), Cell(nameof(BonusPercent)), Cell(nameof(StarsPerWin)));

            int Cell(string column) => int.Parse(row[column], CultureInfo.InvariantCulture);
        }
    }
}
