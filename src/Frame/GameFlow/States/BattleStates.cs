/*
 * Defines the battle modes, which differ in what they preload and in whether they hand statistics
 * to the base class. On entry ABattleModeState awaits Preload, logs a failure as a warning and
 * announces the start either way. On exit it announces the end for modes that passed statistics.
 */
using System.Diagnostics;
using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.Guild;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Injection;

namespace Brimvale.Launcher.GameFlow.States;

public sealed class BattleState(SignalBus signalBus, ILog log, IBattleStatisticsContainer statistics)
    : ABattleModeState(signalBus, log, statistics);

public sealed class InfiniteWavesState(SignalBus signalBus, ILog log, IBattleStatisticsContainer statistics)
    : ABattleModeState(signalBus, log, statistics);

public sealed class BattleRushState(SignalBus signalBus, ILog log, IBattleStatisticsContainer statistics)
    : ABattleModeState(signalBus, log, statistics);

/// <summary>
/// With null statistics the base's OnExit returns at once, so no BattleEndedSignal is fired.
/// </summary>
public sealed class AutoPlayState(SignalBus signalBus, ILog log) : ABattleModeState(signalBus, log, statistics: null);

public sealed class DemoBattleState(SignalBus signalBus, ILog log, IMainChapterService chapters, ISkillCardsPreloadService cards)
    : ABattleModeState(signalBus, log, statistics: null)
{
    /// <summary>
    /// The id is read on entry; a null or empty one gives a completed task, and the battle starts
    /// without preloaded cards.
    /// </summary>
    protected override Task Preload() => PreloadCardsOf(chapters.GetEquippedDemoHeroId(), cards);
}

public sealed class GuildBossRaidState(
    SignalBus signalBus, ILog log, IBattleStatisticsContainer statistics, ISkillCardsPreloadService cards,
    IGuildBossRaidTransitionService raid) : ABattleModeState(signalBus, log, statistics)
{
    protected override Task Preload() => PreloadCardsOf(raid.GetSelectedHeroID(), cards);
}

public sealed class PantheonState(
    SignalBus signalBus, ILog log, IBattleStatisticsContainer statistics, ISkillCardsPreloadService cards, IPantheonService pantheon)
    : ABattleModeState(signalBus, log, statistics)
{
    /// <summary>
    /// The base keeps its log parameter to itself, so Preload needs this field to write its report.
    /// </summary>
    readonly ILog _log = log;

    protected override string PreloadFailureText => "Skill cards preload failed before Pantheon battle";

    protected override async Task Preload()
    {
        // Index 0 is the player and 1 the opponent. Missing heroes stay in as null, so that the
        // report below can rely on these places.
        var heroes = new[] { pantheon.GetPlayerHeroDefinition(), pantheon.GetOpponentHeroDefinition() }
            .Select(hero => hero?.GetDefinitionId()).ToArray();
        var total = Stopwatch.StartNew();
        // -1 marks a step that has not completed, which Format prints as "failed".
        var (battleCards, selectedHeroes, unitDefs) = (-1L, -1L, -1L);
        try
        {
            // The steps run one after another. If this one takes 120 ms and the next throws, the
            // report says battleCards=120 ms and "failed" for both others, though the last never
            // began.
            battleCards = await Time(cards.PreloadPantheonBattleCardsAsync);
            // OfType drops the nulls and Distinct loads a hero that both sides chose only once.
            selectedHeroes = await Time(() =>
                Task.WhenAll(heroes.OfType<string>().Distinct().Select(cards.PreloadPantheonHeroCardsAsync)));
            unitDefs = await Time(() => Task.WhenAll(pantheon.GetUnitsToSpawnForPlayerLane().Concat(pantheon.GetUnitsToSpawnForBotLane())
                .Where(troop => troop.IsUnitDefinitionValid).Select(troop => troop.GetUnitDefinitionAsync())));
        }
        finally
        {
            // Being in finally, the report is written even when a step throws, before the base
            // logs its warning. 299 ms gets the first colour, 300 the second and 500 the third.
            var color = total.ElapsedMilliseconds switch { < 300 => "#6FCF97", < 500 => "#F2C94C", _ => "#EB5757" };
            _log.Info($"<color={color}><b>[PANTHEON PRELOAD]</b></color> total={total.ElapsedMilliseconds} ms | "
                + $"battleCards={Format(battleCards)} | selectedHeroes={Format(selectedHeroes)} | unitDefs={Format(unitDefs)} | "
                + $"player={heroes[0] ?? "None"} | opponent={heroes[1] ?? "None"}");
        }
    }

    static async Task<long> Time(Func<Task> step)
    {
        var watch = Stopwatch.StartNew();
        await step();
        return watch.ElapsedMilliseconds;
    }

    static string Format(long milliseconds) => milliseconds < 0 ? "failed" : $"{milliseconds} ms";
}
