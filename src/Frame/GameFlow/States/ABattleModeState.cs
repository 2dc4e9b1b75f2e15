using Brimvale.Common.Battle;
using Brimvale.Common.FSM;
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
        if (statistics is null) return;
        signalBus.Fire(new BattleEndedSignal(statistics));

        // A mode that counts elsewhere would announce this battle once more.
        statistics.Clear();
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
