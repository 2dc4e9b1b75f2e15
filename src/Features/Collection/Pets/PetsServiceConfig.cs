/*
 * Holds how many slots the team has and the summon level that opens each, looked up by an index
 * from 0, and refuses to load when a slot lacks its level.
 */
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Pets;

/// <summary>The slots of the team.</summary>
public sealed class PetsServiceConfig : Definition
{
    List<int> _slotsUnlockSummonLevels = [];
    int _slotCount = 3;

    public int MaxPetSlots => _slotCount;

    public int GetSummonLevelWhenSlotIsUnlocked(int slotIndex) => _slotsUnlockSummonLevels[slotIndex];

    protected override void OnLoaded()
    {
        if (_slotsUnlockSummonLevels.Count < _slotCount) throw new FormatException("Every slot needs the summon level that opens it.");
    }
}
