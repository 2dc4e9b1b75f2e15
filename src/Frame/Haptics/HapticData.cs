/*
 * Holds the saved mute flag; a merge takes over the other side's value.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.Haptics;

public sealed class HapticData : BaseData
{
    public bool IsMuted;

    public override void MergeWith(BaseData data) => IsMuted = ((HapticData)data).IsMuted;
}
