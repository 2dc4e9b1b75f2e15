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
        await Task.WhenAll(pantheon.GetUnitsToSpawnForPlayerLane().Concat(pantheon.GetUnitsToSpawnForBotLane())
            .Where(troop => troop.IsUnitDefinitionValid).Select(troop => troop.GetUnitDefinitionAsync()));
    }
}
