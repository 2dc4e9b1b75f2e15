/*
 * Answers false to IsUnavailable without consulting any state.
 */
using Brimvale.Common.DailyGift;

namespace Brimvale.Desktop.StandIns;

sealed class NoDailyGift : IDailyGiftService
{
    public bool IsUnavailable() => false;
}
