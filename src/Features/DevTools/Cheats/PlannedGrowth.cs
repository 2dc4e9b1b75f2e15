using System.Globalization;
using Brimvale.Common.Campaign;
using Brimvale.Common.Economy;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Utilities;

namespace Brimvale.Features.Cheats;

/// <summary>
/// The strength that the chapters' difficulty assumes, for tests, the balance program and a cheat. A release has none of it.
/// The sheet has one row a chapter: what the player has on arriving there.
/// </summary>
public sealed class PlannedGrowth(ContentFolder content, IMainChapterService chapters, IHeroesService heroes, IBlueStarsService blueStars,
    IEconomyService economy) : ICheatPage, IPlannedBonusProvider, IInitializable, IDisposable
{
    const string Sheet = "data/chapters/planned-growth.csv";

    readonly List<Plan> _plans = CsvParser.Load(content, Sheet, Plan.Read);

    public event Action? OnStatsChanged;

    public string Title => "Campaign";

    /// <summary>Whether the plan stands in for gear and card levels in battle. Not saved; switch it off to measure real gear.</summary>
    public bool GivesBonus
    {
        get;
        set
        {
            field = value;
            OnStatsChanged?.Invoke();
        }
    }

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
        GivesBonus = true;
    }

    public IEnumerable<Cheat> GetCheats() =>
    [
        CheatNumber.Chapter("Arrive at chapter, grown as planned", chapters.GetTopCompletedChapter() + 1, SetSaveToPlanBefore),
        new CheatSwitch("Planned bonus in place of gear", GivesBonus, isOn => GivesBonus = isOn),
    ];

    public IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers() => new[] { SA.Attack, SA.Health, SA.Defense }
        .Where(_ => GivesBonus)
        .Select(stat => new MetaStatModifier(stat, new StatModifier(Current.BonusPercent, StatModType.PercentMult), nameof(PlannedGrowth)));

    Plan Before(int chapter) => chapter <= _plans.Count ? _plans[Math.Max(chapter, 1) - 1] : PastTheSheet(chapter);

    /// <summary>From the last row on the plan keeps up with the enemies, by its bonus alone.</summary>
    Plan PastTheSheet(int chapter)
    {
        var growth = (double)economy.GetRequiredPower(chapter - 1) / (double)economy.GetRequiredPower(_plans.Count - 1);
        return _plans[^1] with { BonusPercent = int.CreateSaturating((100 + _plans[^1].BonusPercent) * growth - 100) };
    }

    void OnChapterWon() => OnStatsChanged?.Invoke();

    /// <param name="BonusPercent">What gear and card upgrades are planned to add to attack, health and defence.</param>
    sealed record Plan(int HeroLevel, int BlueStars, int BonusPercent)
    {
        public static Plan Read(Dictionary<string, string> row)
        {
            return new Plan(Cell(nameof(HeroLevel)), Cell(nameof(BlueStars)), Cell(nameof(BonusPercent)));

            int Cell(string column) => int.Parse(row[column], CultureInfo.InvariantCulture);
        }
    }
}
