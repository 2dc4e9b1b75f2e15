using Brimvale.Common.Currencies;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Features.Cheats;

namespace Brimvale.Testing;

// Days without a battle, for whatever comes round by itself.
public sealed partial class Career
{
    /// <summary>Enough for every feature.</summary>
    const int PacksByThen = 24, YellowStarsByThen = 12_000;

    const float SecondsOfWrongDate = 30, SecondsToEvents = 2;

    /// <summary>Its next start brings what the account doesn't know yet.</summary>
    CareerMachine? _unheard;

    /// <summary>In place of the first days: the player stands before that chapter, as planned.</summary>
    public void BeginAt(int chapter)
    {
        var game = _machine.Start(Seed);
        game.Get<PlannedGrowth>().SetSaveToPlanBefore(chapter);
        game.Get<IYellowStarsService>().SetAmount(YellowStarsByThen);
        var packs = game.Get<IPurpleStarsDailyPacksService>();
        packs.SetTotalDailyPackOpened(PacksByThen);
        packs.TryToIncrementGamesSinceTrainingPacks();
        game.Get<ITutorialService>().SetIsSeasonPassCompleted(true);
        game.Loaded();
        CloseGame();
    }

    /// <summary>Takes all that there is to have at home.</summary>
    /// <param name="look">Called before the game is closed.</param>
    /// <param name="daysToNext">Below 0, somebody sets the clock back before the next visit.</param>
    /// <param name="takesAll">Else everything is left lying.</param>
    public void VisitHome(Action? look = null, int daysToNext = 1, bool takesAll = true)
    {
        var evening = _server.Clock.GetUtcNow();
        OpenGame();
        if (takesAll)
        {
            TidyUp();
            _chores.TakeCardsOfTheDay();
        }

        look?.Invoke();
        CloseGame();
        _server.Clock.MoveTo(evening.AddDays(daysToNext));
    }

    /// <summary>The first machine is on for a moment with a wrong date, and nobody does anything. Then the date is set right.</summary>
    /// <param name="isOffline">The account learns of it only at the machine's next start.</param>
    public void StartWithWrongDate(int daysAhead, bool isOffline)
    {
        var (now, machine) = (_server.Clock.GetUtcNow(), _machines[0]);
        _server.Clock.MoveTo(now.AddDays(daysAhead));
        _server.Line.IsCutOff = isOffline;
        machine.Start(Seed).Loaded();
        machine.Game.World.Run(SecondsOfWrongDate);
        machine.Close();
        _possessions = null;
        _server.Line.IsCutOff = false;
        _server.Clock.MoveTo(now);
    }

    /// <summary>At the first machine, whose date is wrong, the player takes and buys all that there is. Then it is set right.</summary>
    /// <param name="isOffline">The account learns of it at the machine's next start, and may have been paid the same meanwhile.</param>
    public void ShopWithWrongDate(int daysAhead, bool isOffline)
    {
        var now = _server.Clock.GetUtcNow();
        (_machine, _possessions) = (_machines[0], null);
        _server.Clock.MoveTo(now.AddDays(daysAhead));
        _server.Line.IsCutOff = isOffline;
        OpenGame();
        Game.World.Run(SecondsToEvents);
        _chores.DoesWithoutServer = isOffline || !Game.Get<IDateTimeService>().IsSet(EClock.Server);
        _chores.BuyForMoney();
        if (isOffline) _ledger.Forget(TidyUp);
        else TidyUp();
        _chores.TakeCardsOfTheDay();
        CloseGame();
        (_server.Line.IsCutOff, _chores.DoesWithoutServer, _possessions) = (false, false, null);
        if (isOffline) _unheard = _machines[0];
        _server.Clock.MoveTo(now);
    }

    /// <summary>From the next start on.</summary>
    public void TravelTo(double hoursFromUtc) => _server.Clock.Zone =
        TimeZoneInfo.CreateCustomTimeZone($"{hoursFromUtc}", TimeSpan.FromHours(hoursFromUtc), null, null);
}
