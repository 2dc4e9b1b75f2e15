using Brimvale.Common.Stages;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>A lane waits for its next enemies, who come stronger every time.</summary>
public sealed class LaneRunningState(PantheonEnemiesSpawner enemiesSpawner, PantheonUnitScaler unitScaler) : RunningState
{
    // No stage lists them: the heroes' stats do.
    protected override SubWaveInfo NextSubwave { get; } = new();

    protected override bool LeadsToNewWave => true;

    protected override Task<List<UnitBehaviour>> SpawnEnemies(SubWaveInfo subwave, Action<UnitBehaviour> appear) =>
        enemiesSpawner.SpawnEnemiesTogether(appear);

    protected override void ScaleEnemies(List<UnitBehaviour> enemies) => unitScaler.ScaleUnitsAndIncreasePower(enemies);
}
