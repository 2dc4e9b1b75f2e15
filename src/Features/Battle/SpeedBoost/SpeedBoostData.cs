/*
 * Holds the boost's saved flags; a merge keeps a purchase from either side and leaves the
 * activation as it is here.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.SpeedBoost;

public sealed class SpeedBoostData : BaseData
{
    public bool IsPurchased;
    public bool IsActivated;

    public override void MergeWith(BaseData data) => IsPurchased |= data is SpeedBoostData { IsPurchased: true };
}
