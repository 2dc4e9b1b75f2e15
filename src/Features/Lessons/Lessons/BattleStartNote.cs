using Brimvale.Common.Tutorial;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Lessons;

/// <summary>Notes for the season pass that a battle has been started. Its lesson lives in the hub, and would not hear it.</summary>
public sealed class BattleStartNote(SignalBus signalBus, ITutorialService tutorial) : IInitializable, IDisposable
{
    public void Initialize() => signalBus.Subscribe<BattleStartedSignal>(Note);
    public void Dispose() => signalBus.Unsubscribe<BattleStartedSignal>(Note);

    void Note(BattleStartedSignal _) => tutorial.SetShowSeasonPass(true);
}
