using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.FSM;
using Brimvale.Common.Guilds;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Launcher.GameFlow.States;

/// <summary>A battle mode: announces the battle's start once it is prepared, and its end if the mode keeps statistics.</summary>
public abstract class ABattleModeState(SignalBus signalBus, ILog log, IBattleStatisticsContainer? statistics) : IState
{
    protected virtual string PreloadFailureText => "Failed to preload selected hero cards";

    public void OnEnter() => Start().LogFailure();

    public void OnExit()
    {
        if (statistics is not null) signalBus.Fire(new BattleEndedSignal(statistics));
    }

    /// <summary>What the mode loads before its battle; if that fails the battle starts anyway.</summary>
    protected virtual Task Preload() => Task.CompletedTask;

    protected static Task PreloadCardsOf(string? heroId, ISkillCardsPreloadService cards) =>
        string.IsNullOrEmpty(heroId) ? Task.CompletedTask : cards.PreloadHeroCardsAsync(heroId);

    async Task Start()
    {
        try
        {
            await Preload();
        }
        catch (Exception failure)
        {
            log.Warning($"[{GetType().Name}] {PreloadFailureText}: {failure.Message}");
        }
        signalBus.Fire<BattleStartedSignal>();
    }
}

public sealed class BattleState(SignalBus signalBus, ILog log, IBattleStatisticsContainer statistics)
    : ABattleModeState(signalBus, log, statistics);

public sealed class InfiniteWavesState(SignalBus signalBus, ILog log, IBattleStatisticsContainer statistics)
    : ABattleModeState(signalBus, log, statistics);

public sealed class BattleRushState(SignalBus signalBus, ILog log, IBattleStatisticsContainer statistics)
    : ABattleModeState(signalBus, log, statistics);

public sealed class AutoPlayState(SignalBus signalBus, ILog log) : ABattleModeState(signalBus, log, statistics: null);

public sealed class DemoBattleState(SignalBus signalBus, ILog log, IMainChapterService chapters, ISkillCardsPreloadService cards)
    : ABattleModeState(signalBus, log, statistics: null)
{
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
    protected override string PreloadFailureText => "Skill cards preload failed before Pantheon battle";

    protected override async Task Preload()
    {
        await cards.PreloadPantheonBattleCardsAsync();
        var heroIds = new[] { pantheon.GetPlayerHeroDefinition(), pantheon.GetOpponentHeroDefinition() }
            .Select(hero => hero?.GetDefinitionId());
        await Task.WhenAll(heroIds.OfType<string>().Distinct().Select(cards.PreloadPantheonHeroCardsAsync));
    }
}
