/*
 * Keeps the saved star balance with a short daily history, and merges two copies of a save in two
 * independent halves.
 */
using Brimvale.Common.Time;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.BlueStars;

public sealed class BlueStarsData : WalletData<long>
{
    public long LastStarsCountSeen;
    [SavedDate(EClock.Server)] public DateTime LastDayIncrease;

    /// <summary>The count on each of the last days played, oldest first.</summary>
    public List<long> DailyStarsCount = [];

    public override void MergeWith(BaseData data)
    {
        var other = Merging.Same(this, data);
        // The seen count follows the larger balance, because it was noted against that balance; on
        // a tie this copy keeps its own pair.
        if (other.Amount > Amount) (Amount, LastStarsCountSeen) = (other.Amount, other.LastStarsCountSeen);
        // The history goes with the later date, whichever copy had more stars.
        if (other.LastDayIncrease > LastDayIncrease) (LastDayIncrease, DailyStarsCount) = (other.LastDayIncrease, other.DailyStarsCount);
    }
}
