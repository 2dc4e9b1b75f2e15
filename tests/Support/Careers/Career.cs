using System.Globalization;
using Brimvale.Common.Campaign;
using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Engine.Templates;

namespace Brimvale.Testing;

/// <summary>
/// A player's days in the real game, on a real server: half an hour each evening with the first hero, and a quarter more for events, guild
/// and league once they are open. Nothing is bought for money. The player sits through the short breaks that bring something, but never
/// revives. Each evening the game is started from its saves.
/// </summary>
public sealed partial class Career : IDisposable
{
    /// <summary>Of the thirty minutes, six go on the screens.</summary>
    const double BattleSecondsADay = 24 * 60;

    const double ContestSecondsADay = 15 * 60;

    /// <summary>The first evening's scenes and lessons. Clicked through without reading a word, they take two minutes.</summary>
    const double SecondsForLessons = 4 * 60;

    /// <summary>What a person takes for a battle, against the program, which needs no time to think.</summary>
    const double Slowness = 1.25;

    /// <summary>A battle is begun while half of a usual one fits in; what is over or under carries to the next day.</summary>
    const double SecondsToBegin = 3 * 60;

    const float LongestBattleSeconds = 3600;

    const int SeasonDays = 14;

    /// <summary>Where the next evening and the battles so far stand in kept data, and the server's store.</summary>
    const string KeptCareer = "career.txt", KeptServer = "server";

    /// <summary>The first of a fortnight of events, and of a season of the league, on the player's clock.</summary>
    static readonly DateTimeOffset FirstEvening = new(2027, 1, 4, 19, 0, 0, TimeSpan.Zero);

    readonly ECareerTrouble _trouble;
    readonly CareerServer _server;
    readonly List<CareerMachine> _machines = [];
    readonly Chores _chores;
    readonly Contests _contests;
    readonly Ledger _ledger;
    readonly SeededRandom _random;
    CareerMachine _machine;
    double _secondsLeft = -SecondsForLessons, _contestSecondsLeft;
    int _battles, _starts;

    /// <param name="firstDay">By default a day after <see cref="FirstEvening"/> for each seed.</param>
    /// <param name="hoursFromUtc">The player's time zone.</param>
    /// <param name="kept">What <see cref="CopyDataTo"/> has left, to go on from. Days are counted from there.</param>
    /// <param name="raisesAll">Whether the player raises each hero as soon as possible, and not mostly the first.</param>
    public Career(int seed, ContentCatalog? content = null, ECareerTrouble trouble = ECareerTrouble.None, DateTimeOffset? firstDay = null,
        double hoursFromUtc = 0, string? kept = null, bool raisesAll = false)
    {
        (Seed, _trouble, _random) = (seed, trouble, new SeededRandom(seed));
        var zone = TimeZoneInfo.CreateCustomTimeZone("home", TimeSpan.FromHours(hoursFromUtc), null, null);
        var firstEvening = (firstDay + FirstEvening.TimeOfDay ?? FirstEvening.AddDays(seed)) - zone.BaseUtcOffset;
        if (kept != null)
        {
            var lines = File.ReadAllLines(Path.Combine(kept, KeptCareer));
            firstEvening = DateTimeOffset.Parse(lines[0], CultureInfo.InvariantCulture);
            _battles = int.Parse(lines[1], CultureInfo.InvariantCulture);
            _secondsLeft = 0;
        }
        _server = new CareerServer(firstEvening, zone, kept == null ? null : Path.Combine(kept, KeptServer));
        if (firstEvening < FirstEvening && kept == null)
        {
            var seasons = Math.Ceiling((FirstEvening - firstEvening).TotalDays / SeasonDays);
            _server.BeginSeasonsOn(FirstEvening.AddDays(-seasons * SeasonDays) - FirstEvening.TimeOfDay, SeasonDays);
        }
        _machines.Add(_machine = new CareerMachine(_server, content));
        if (kept != null) _machine.Files.CopyFrom(kept);
        _ledger = new Ledger(this);
        (_contests, _chores) = (new Contests(this, _ledger), new Chores(this, _ledger, raisesAll));
    }

    public int Seed { get; }

    /// <summary>While the player is at it.</summary>
    public TestGame Game => _machine.Game;

    /// <summary>The figures at the end of each day.</summary>
    public List<Dictionary<string, double>> Days { get; } = [];

    public Openings Openings { get; } = new();

    /// <summary>What each chore has earned of each currency.</summary>
    public IReadOnlyDictionary<(string Source, string Wallet), double> Sources => _ledger.Sources;

    /// <summary>By day, what lies unused of each currency, in prices of the next thing that it buys.</summary>
    public List<Dictionary<string, double>> Unused { get; } = [];

    /// <summary>Each with its worth, in next things that its currencies buy.</summary>
    public IReadOnlyList<(int Day, string Source, double Worth)> Prizes => _ledger.Prizes;

    /// <summary>The day and the hero's strength at the first try of each chapter, and its tries and wins.</summary>
    public Dictionary<int, Dictionary<string, double>> Arrivals { get; } = [];

    /// <summary>In days, that of arriving not counted.</summary>
    public int LongestStay => Arrivals.Keys.Max(chapter =>
        (int)((Arrivals.GetValueOrDefault(chapter + 1)?["day"] ?? Days.Count) - Arrivals[chapter]["day"]));

    /// <summary>What was bought for a time and still runs.</summary>
    public IEnumerable<string> Owned => _chores.Owned();

    IMainChapterService Chapters => Game.Get<IMainChapterService>();

    /// <param name="look">Called before the game is closed.</param>
    public void LiveADay(Action? look = null)
    {
        var evening = _server.Clock.GetUtcNow();
        _secondsLeft += BattleSecondsADay;
        _contestSecondsLeft = Math.Min(0, _contestSecondsLeft) + ContestSecondsADay;
        StartIdleMachine();
        OpenGame();
        if (_trouble is ECareerTrouble.PowerCuts or ECareerTrouble.TwoMachines) _secondsToInterruption = NewInterruption();
        PlayThrough(FightChapters);
        if (_trouble == ECareerTrouble.TwoMachines) ChangeMachine();
        PlayThrough(FightContests);

        Dictionary<string, double> figures = new(_ledger.Figures()) { ["battles"] = _battles };
        foreach (var (name, count) in _contests.Fought) figures[$"{name} battles"] = count;
        _ledger.WeighOffers();
        Days.Add(figures);
        Unused.Add(Wish.All(Game).ToDictionary(wish => wish.Key, wish => wish.Value.Unused));
        look?.Invoke();
        CloseGame();
        LetIdleMachineSeeMidnight();
        _server.ThrowOnFailures();
        _server.Clock.MoveTo(evening.AddDays(1));
    }

    /// <summary>Between two days, copies the saves and the server's store to where the game itself would have them.</summary>
    public void CopyDataTo(string folder)
    {
        _machine.Files.CopyTo(folder);
        _server.Files.CopyTo(Path.Combine(folder, KeptServer));
        File.WriteAllLines(Path.Combine(folder, KeptCareer), [$"{_server.Clock.GetUtcNow():O}", $"{_battles}"]);
    }

    public void Dispose()
    {
        _machines.ForEach(machine => machine.Dispose());
        _server.Dispose();
    }

    void FightChapters()
    {
        if (_battles > 0) TidyUp();     // which also plays a broken battle to its end
        for (; _secondsLeft > SecondsToBegin; TidyUp()) _secondsLeft -= Slowness * FightChapter().Seconds;
    }

    void FightContests()
    {
        TidyUp();
        for (; _contestSecondsLeft > SecondsToBegin && _contests.FightNext() is { } seconds; TidyUp())
            _contestSecondsLeft -= Slowness * seconds;
    }

    ChapterResult FightChapter()
    {
        var chapter = Chapters.GetTopCompletedChapter() + 1;
        if (!Arrivals.ContainsKey(chapter))
            Arrivals[chapter] = new(Strength.Of(Game)) { ["day"] = Days.Count + 1, ["tries"] = 0, ["wins"] = 0 };
        if (Game.Scene != ScenesNames.BATTLE)
        {
            Chapters.SetSelectedChapterLevel(chapter);
            Game.Player.Press("play");
            Game.RunUntil(() => Game.Scene == ScenesNames.BATTLE);
        }

        using var player = new AutoPlayer(Game, Seed * 1000 + ++_battles);
        Arrivals[chapter]["tries"]++;
        var result = player.PlayChapter();
        if (result.IsWon) Arrivals[chapter]["wins"]++;
        return result;
    }

    void TidyUp()
    {
        using var player = new AutoPlayer(Game);
        player.GoHome(LongestBattleSeconds);
        _chores.DoAll();
        Openings.Look(Game, Days.Count + 1);
        Game.World.Run(1);
        player.GoHome(LongestBattleSeconds);
    }
}
