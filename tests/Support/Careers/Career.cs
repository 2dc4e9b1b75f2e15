using Brimvale.Common.Campaign;
using Brimvale.Common.Time;
using Brimvale.Core.Constants;
using Brimvale.Engine.Templates;

namespace Brimvale.Testing;

/// <summary>
/// A player's days in the real game: half an hour each evening, with the first hero, and nothing bought for money.
/// The player sits through the short breaks that bring something, but never revives.
/// </summary>
public sealed class Career : IDisposable
{
    /// <summary>Of the thirty minutes, six go on the screens.</summary>
    const double BattleSecondsADay = 24 * 60;

    /// <summary>The first evening's scenes and lessons. Clicked through without reading a word, they take two minutes.</summary>
    const double SecondsForLessons = 4 * 60;

    /// <summary>What a person takes for a battle, against the program, which needs no time to think.</summary>
    const double Slowness = 1.25;

    /// <summary>A battle is begun while half of a usual one fits in; what is over or under carries to the next day.</summary>
    const double SecondsToBegin = 3 * 60;

    readonly int _seed;
    readonly Chores _chores;
    readonly Ledger _ledger;
    double _secondsLeft = -SecondsForLessons;
    int _battles;

    public Career(int seed, ContentCatalog? content = null)
    {
        _seed = seed;
        Game = new TestGame(seed, content: content).Loaded();
        _ledger = new Ledger(Game);
        _chores = new Chores(Game, _ledger);
    }

    public TestGame Game { get; }

    /// <summary>The figures at the end of each day.</summary>
    public List<Dictionary<string, double>> Days { get; } = [];

    /// <summary>The day and the hero's strength at the first try of each chapter, and its tries and wins.</summary>
    public Dictionary<int, Dictionary<string, double>> Arrivals { get; } = [];

    /// <summary>In days, that of arriving not counted.</summary>
    public int LongestStay => Arrivals.Keys.Max(chapter =>
        (int)((Arrivals.GetValueOrDefault(chapter + 1)?["day"] ?? Days.Count) - Arrivals[chapter]["day"]));

    IMainChapterService Chapters => Game.Get<IMainChapterService>();

    public void LiveADay()
    {
        var evening = Game.Get<IDateTimeService>().Now;
        if (Days.Count > 0) TidyUp();
        for (_secondsLeft += BattleSecondsADay; _secondsLeft > SecondsToBegin; TidyUp()) _secondsLeft -= Slowness * Fight().Seconds;
        Days.Add(new(_ledger.Figures()) { ["battles"] = _battles });
        Game.MoveClockTo(evening.AddDays(1));
    }

    public void Dispose() => Game.Dispose();

    ChapterResult Fight()
    {
        var chapter = Chapters.GetTopCompletedChapter() + 1;
        if (!Arrivals.ContainsKey(chapter)) Arrivals[chapter] = new(Strength.Of(Game)) { ["day"] = Days.Count + 1 };
        if (Game.Scene != ScenesNames.BATTLE)
        {
            Chapters.SetSelectedChapterLevel(chapter);
            Game.Player.Press("play");
            Game.RunUntil(() => Game.Scene == ScenesNames.BATTLE);
        }

        using var player = new AutoPlayer(Game, _seed * 1000 + ++_battles);
        var result = player.PlayChapter();
        Arrivals[chapter]["tries"] = Arrivals[chapter].GetValueOrDefault("tries") + 1;
        Arrivals[chapter]["wins"] = result.IsWon ? 1 : 0;
        return result;
    }

    void TidyUp()
    {
        using var player = new AutoPlayer(Game);
        player.GoHome();
        _chores.DoAll();
        Game.World.Run(1);
        player.GoHome();
    }
}
