using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PurpleStars;
using Brimvale.Engine;
using Brimvale.Engine.Templates;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Testing;

/// <summary>
/// An evening with the whole game and a player who goes on through its chapters, but now and then presses wildly or closes the window.
/// The same seed gives the same evening.
/// </summary>
public sealed class RoughSession : IDisposable
{
    const int NotesShown = 30;
    const int SecondsOfFrenzy = 6;
    const int FramesPerSecond = 60;

    readonly TemporaryFolder _folder = new();
    readonly List<string> _notes = [];
    readonly SeededRandom _random;
    readonly ContentCatalog? _content;
    readonly SessionWatch _watch;
    TestGame _game;
    AutoPlayer _player;
    Monkey _monkey;
    int _changesSeen;
    int _changesAtLastFit = -1;

    public RoughSession(int chapter, int seed, ContentCatalog? content = null, string? hero = null, string? gear = null)
    {
        (_random, _content, _watch) = (new SeededRandom(seed), content, new SessionWatch(_notes.Add));
        Begin(Launch().InChapter(chapter, hero: hero, gear: gear));
    }

    /// <summary>The mean time between two fits of wild pressing in a fight; elsewhere they come sooner.</summary>
    public float SecondsBetweenFrenzies { get; init; } = float.PositiveInfinity;

    /// <summary>The same for restarts of the game.</summary>
    public float SecondsBetweenRestarts { get; init; } = float.PositiveInfinity;

    /// <summary>Plays until so many battles have been won or lost and the player is at home; fails with his last moves.</summary>
    public void Play(int battles)
    {
        while (_watch.Results < battles || _player.State != null)
        {
            // After a fit the player must get on by the plain buttons alone; the next one could hide a dead end.
            var haste = _watch.Changes == _changesAtLastFit ? 0 : Haste();
            if (IsDue(SecondsBetweenRestarts / haste)) Restart();
            else if (IsDue(SecondsBetweenFrenzies / haste)) Rave();
            else _player.MoveOn();
            Step();
        }

        if (_game.Log.Warnings is [var warning, ..]) Fail($"a warning was logged: {warning}");
    }

    public void Dispose()
    {
        Close();
        _folder.Dispose();
    }

    // Most can go wrong where one thing gives way to another, and those moments pass quickly.
    float Haste()
    {
        var isChange = _watch.Changes != _changesSeen;
        _changesSeen = _watch.Changes;
        return _player.State switch
        {
            FightState or RunningState or CollectBallsState => 1,
            ThrowBallsState or SelectSkillState => isChange ? 50 : 2,
            _ => isChange ? 500 : 5,
        };
    }

    bool IsDue(float meanSeconds) => _random.Value() * meanSeconds < World.FrameSeconds;

    TestGame Launch() => new(_random.Next(int.MaxValue), _folder.Path, content: _content);

    void Begin(TestGame game)
    {
        _game = game;
        _player = new AutoPlayer(game, _random.Next(int.MaxValue));
        _monkey = new Monkey(game, _random, _notes.Add);
        game.World.FrameEnded.Add(() => _watch.Look(game, _player.State));
    }

    void Close()
    {
        _player.Dispose();
        _game.Dispose();
    }

    void Step()
    {
        _game.World.Step();
        if (_game.Log.HasErrors) Fail($"an error was logged: {_game.Log.Errors[0]}");
        if (_watch.Fault is { } fault) Fail(fault);
    }

    void Rave()
    {
        var framesBetweenMoves = _random.Range(2, 20);
        _monkey.Act();
        for (var frames = _random.Next(SecondsOfFrenzy * FramesPerSecond); frames > 0; frames--)
        {
            if (_random.Next(framesBetweenMoves) == 0) _monkey.Act();
            Step();
        }

        _changesAtLastFit = _watch.Changes;
    }

    void Restart()
    {
        var before = Possessions();
        _notes.Add("RESTART");
        Close();
        if (_game.Log.Errors.Concat(_game.Log.Warnings).FirstOrDefault() is { } line) Fail($"by the time of closing was logged: {line}");

        _game = Launch().SavesLoaded();
        var after = Possessions();
        Begin(_game);
        _game.Loaded();
        if (after != before) Fail($"the game was closed with {before}, and opened with {after}");
    }

    string Possessions()
    {
        var chapters = _game.Get<IMainChapterService>();
        return $"chapter {chapters.GetTopCompletedChapter()} wave {chapters.GetTopCompletedWave()}, "
            + $"{chapters.GetWinStreak(daily: false)} wins, {chapters.GetLoseStreak(daily: false)} losses, "
            + $"{_game.Get<ICoinsService>().GetAmount()} coins, {_game.Get<IDiamondsService>().GetAmount()} diamonds, "
            + $"{_game.Get<IBlueStarsService>().GetAmount()} blue and "
            + $"{DescribePacks()}, "
            + $"hero level {_game.Get<IHeroesService>().GetHeroServiceItem(chapters.GetEquippedHeroId())!.GetLevel()}";
    }

    void Fail(string fault) => throw new InvalidOperationException(
        $"{fault}\n    after: {string.Join(", ", _notes.TakeLast(NotesShown))}"
        + $"\n    showing: {string.Join(" | ", _game.Player.VisibleTexts)}");

    // A start credits the pending stars, and ends the training if its last pack has just been opened.
    string DescribePacks()
    {
        var packs = _game.Get<IPurpleStarsDailyPacksService>();
        var isRowOver = !packs.IsTrainingPack() && packs.GetNextDailyResetDT() == default;
        var stars = packs.GetPendingPurpleStars() + (isRowOver ? 0 : packs.GetCollectedPurpleStarsToday());
        return $"{stars} purple stars, {packs.GetTotalDailyPackOpened()} packs opened";
    }
}
