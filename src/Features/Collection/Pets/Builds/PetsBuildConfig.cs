using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Pets;

/// <summary>The slots of a build, the prices of a roll, and what each build level takes.</summary>
public sealed class PetsBuildConfig : Definition
{
    int _maxBuildLevel = 8;
    int _maxBuildSlotsCount = 5;
    List<int> _buildLevelToUnlockSlotsAt = [];
    int _spiritStonesPriceForBuild = 200;
    int _everStonesPricePerLockedSlot = 1;

    /// <summary>The stones to spend at each level, from level 1 on, to reach the next.</summary>
    List<int> _spiritStonesSpentRequiredPerLevel = [];

    public int MaxBuildLevel => _maxBuildLevel;
    public int MaxBuildSlotsCount => _maxBuildSlotsCount;
    public IReadOnlyList<int> BuildLevelToUnlockSlotsAt => _buildLevelToUnlockSlotsAt;
    public int SpiritStonesPriceForBuild => _spiritStonesPriceForBuild;
    public int EverStonesPricePerLockedSlot => _everStonesPricePerLockedSlot;

    public LevelLadder PetBuildLevelForSpiritStonesSpent(long total) => LevelLadder.Climb(_spiritStonesSpentRequiredPerLevel, total);

    public int TotalSpiritStonesRequiredForMaxBuildLevel() => _spiritStonesSpentRequiredPerLevel.Sum();

    protected override void OnLoaded()
    {
        if (_buildLevelToUnlockSlotsAt.Count < _maxBuildSlotsCount) throw new FormatException("Every slot needs the level that opens it.");
        if (_spiritStonesSpentRequiredPerLevel.Count != _maxBuildLevel - 1)
        {
            throw new FormatException("Every level but the last needs its spirit stones.");
        }
    }
}
