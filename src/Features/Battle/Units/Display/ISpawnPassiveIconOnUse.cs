namespace Brimvale.Features.Battle.Units;

/// <summary>A skill whose icon pops up over its unit whenever the turn uses it.</summary>
public interface ISpawnPassiveIconOnUse
{
    UnitBehaviour IconSpawnerUnit { get; }

    /// <summary>The icon's drawing.</summary>
    string? PassiveSpawnIcon { get; }

    void SpawnIcon() => IconSpawnerUnit.PassiveSkillIconSpawner?.SpawnIcon(PassiveSpawnIcon);
}
