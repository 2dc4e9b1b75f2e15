/*
 * Offers a cheat page that changes with the state of the raid: a form to create one while there is
 * none, shortcuts through the fight while it is on, and a few tools for the screens once it
 * exists. The form's controls write into the fields of this object, and nothing is sent until
 * Begin reads them all. The other buttons act at once, through the same raid service as the game,
 * and most of them ignore the answer.
 */
using System.Numerics;
using Brimvale.Common.Cheats;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Guilds;

/// <summary>A round to one's own liking, and shortcuts through it. A shared server allows them only if it was started so.</summary>
public sealed class GuildBossRaidRoundCheats(IGuildBossRaidService raid, IGuildBossRaidCheatsService cheats,
    IGuildBossRaidTransitionService transition, IGuildBossRaidPerLevelFeaturedStatsProvider stats, IHeroesService heroes, ILog log)
    : ICheatPage
{
    const int LevelsInTable = 100;
    /// <summary>
    /// Offered as a champion beside the real heroes, though it doesn't come from their definitions.
    /// </summary>
    const string UnknownHero = "ErrorString";

    /// <summary>
    /// These are the form's starting values and then whatever was entered last; they live as long
    /// as this page does. _champion and _boss are positions in their lists, not ids.
    /// </summary>
    int _seconds = 300, _startsIn = 60, _levels = 100, _tickets = 1, _mostTickets = 4, _ticketMinutes = 300;
    int _spares = 4, _spareMinutes = 600, _sparesPerInterval = 2, _champion, _boss;
    int _damagePercent = 50;

    public string Title => "Raid";

    /// <summary>
    /// The order matters, because the form stores only a position and Begin looks it up here again.
    /// Position 0 is the empty id, which the form shows as "None".
    /// </summary>
    List<string> Champions => ["", UnknownHero, .. heroes.GetHeroDefinitions().Select(hero => hero.GetDefinitionId())];

    /// <summary>
    /// The state is read when the cheats are asked for, so a list fetched earlier doesn't follow a
    /// raid that has begun or ended since.
    /// </summary>
    public IEnumerable<Cheat> GetCheats() => raid.GetBossRaidData().State switch
    {
        EGuildBossRaidState.Disabled => GetNewRoundCheats(),
        EGuildBossRaidState.OnGoing => [.. GetFightCheats(), .. GetScreenCheats()],
        _ => GetScreenCheats(),
    };

    IEnumerable<Cheat> GetNewRoundCheats() =>
    [
        new CheatNote("A new raid, for everybody on this server"),
        CheatNumber.Whole("Lasts, in seconds", _seconds, value => _seconds = value, least: 1),
        CheatNumber.Whole("Starts in, in seconds", _startsIn, value => _startsIn = value),
        CheatNumber.Whole("Levels", _levels, value => _levels = value, least: 1, most: 1000),
        CheatNumber.Whole("Tickets at the start", _tickets, value => _tickets = value),
        CheatNumber.Whole("Most tickets", _mostTickets, value => _mostTickets = value, least: 1),
        CheatNumber.Whole("Minutes to a ticket", _ticketMinutes, value => _ticketMinutes = value, least: 1),
        CheatNumber.Whole("Tickets in a spare", _spares, value => _spares = value),
        CheatNumber.Whole("Spares in an interval", _sparesPerInterval, value => _sparesPerInterval = value),
        CheatNumber.Whole("Minutes in that interval", _spareMinutes, value => _spareMinutes = value, least: 1),
        new CheatChoice("Champion", [.. Champions.Select(id => id == "" ? "None" : id)], chosen => _champion = chosen, _champion),
        new CheatChoice("Boss", [.. GuildBossRaidCheats.BossesOf(raid.Config)], chosen => _boss = chosen, _boss),
        new CheatButton("Begin", () => cheats.DebugCreateBossRaidEvent(_seconds, _startsIn, _levels, _tickets, _ticketMinutes, _spares,
            _spareMinutes, _sparesPerInterval, Champions[_champion], _mostTickets, _boss)),
    ];

    IEnumerable<Cheat> GetFightCheats() =>
    [
        new CheatButton("Take a spare ticket, again and again", () =>
        {
            raid.PurchaseTicket(onSuccess: null, onFailure: null);
            // Clears the count of bought tickets, so that the next press isn't stopped by the
            // limit for an interval.
            cheats.ResetPurchasedTickets();
        }),
        CheatNumber.Whole("Percent of the boss's health", _damagePercent, value => _damagePercent = value, least: 1, most: 100),
        new CheatButton("Wound him without a fight", DamageBoss),
        new CheatButton("Show the last level-up again", () => transition.SetShouldPlayBossLevelUpAnimation(true)),
    ];

    IEnumerable<Cheat> GetScreenCheats() =>
    [
        new CheatButton("Ask the server", () => raid.Fetch(onSuccess: null, onFailure: null, displayErrors: true)),
        new CheatButton("Announce the boss at home again", cheats.ResetOnboardingPopup),
        new CheatButton("Health and attack of 100 levels into the log", LogLevels),
    ];

    // The first hero who is free, or the server would refuse him the second time. When all are tired, it says so.
    void DamageBoss()
    {
        var data = raid.GetBossRaidData();
        var roster = heroes.GetHeroDefinitions().Select(each => each.GetDefinitionId()).ToList();
        // Except keeps the roster's order. The fallback roster[0] is read even if a free hero is
        // found, so there must be at least one hero.
        var hero = roster.Except(data.LockedHeroIds).FirstOrDefault(roster[0]);
        // Multiplying comes first, as whole division of the percentage alone would give 0: a
        // maximum of 10000 at 50 percent makes 5000. This takes the same path as a real fight, so
        // it counts as an attempt and is kept until answered.
        raid.CompleteFight(data.CurrentBossData.Index, data.BossMaxHealth * _damagePercent / 100, hero, onSuccess: null, onFailure: null);
    }

    void LogLevels()
    {
        var boss = raid.GetBalancingServiceItem();
        log.Info(string.Join('\n', Enumerable.Range(1, LevelsInTable).Select(level =>
        {
            // The definition is asked for by its distance from the current level: at boss level 7,
            // level 1 is -6 and level 7 is 0.
            var definition = boss.GetBossDefinition(level - boss.BossLevel);
            // BigInteger drops the fraction and writes out all digits, where a large
            // floating-point number would turn to an exponent. The tab separates two columns.
            return $"{(BigInteger)stats.GetBossMaxHealth(definition, level)}\t{(BigInteger)stats.GetBossAttack(definition, level)}";
        })));
    }
}
