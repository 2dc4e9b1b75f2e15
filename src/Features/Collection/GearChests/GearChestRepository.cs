using Brimvale.Common.Data;
using Brimvale.Common.Gear;

namespace Brimvale.Features.GearChests;

/// <summary>A load replaces the records, so the chests ask for theirs each time, and save after changing it.</summary>
public sealed class GearChestRepository(IDataHandler handler, GearChestsData data) : DataRepository<GearChestsData>(handler, data)
{
    public GearSGradeChestItemData SGradeChest => _data.SGradeChestData;

    public GearChestItemData GetChest(GearChestType type) => type == GearChestType.Rare ? _data.RareChestData : _data.EpicChestData;
}
