using Brimvale.Common.FSM;
using Brimvale.Common.GameVersion;

namespace Brimvale.Launcher.GameFlow.States;

/// <summary>The first state: brings an old save up to date, once for each save.</summary>
public sealed class MigrationState(IGameVersionMigrationTarget gameVersion, Lazy<IRevampMigrationHandler> migration, Scheduler scheduler)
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
            await migration.Value.PerformMigration();
            gameVersion.SetRevampMigrationFinished(true);
        }
        _onStateComplete?.Invoke();
    }
}
