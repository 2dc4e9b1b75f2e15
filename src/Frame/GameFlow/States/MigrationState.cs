/*
 * Holds the flow until the version data is loaded, migrates the save if that isn't marked as
 * finished, and then calls the transition. SetTransition has to come before OnEnter, or the flow
 * gets no call to move on.
 */
using Brimvale.Common.FSM;
using Brimvale.Common.GameFlow;
using Brimvale.Common.GameVersion;

namespace Brimvale.Launcher.GameFlow.States;

/// <summary>The first state: brings an old save up to date, once for each save.</summary>
public sealed class MigrationState(
    IGameVersionMigrationTarget gameVersion, Lazy<IRevampMigrationHandler> migration, Lazy<IGameFlowService> gameFlow, Scheduler scheduler)
    : IState
{
    Action? _onStateComplete;

    public void SetTransition(Action onStateComplete) => _onStateComplete = onStateComplete;
    public void OnEnter() => Migrate().LogFailure("[MigrationState] ");
    public void OnExit() { }

    async Task Migrate()
    {
        await scheduler.Until(gameVersion.IsRepositoryLoaded);
        if (!gameVersion.GetIsRevampMigrationFinished())
        {
            var outcome = await migration.Value.PerformMigration();
            // Only Finished is stored; after any other outcome the next entry tries again.
            if (outcome == EMigrationOutcome.Finished) gameVersion.SetRevampMigrationFinished(true);
            if (outcome == EMigrationOutcome.Undone)
            {
                gameFlow.Value.RebootGame();
                // Leaves without the transition, as the reboot takes over from here.
                return;
            }
        }
        _onStateComplete?.Invoke();
    }
}
