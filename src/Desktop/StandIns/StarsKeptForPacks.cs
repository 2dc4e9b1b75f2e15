/*
 * Stores one number, the pending purple stars, through its DataRepository base, and answers the
 * rest of the daily packs contract with fixed values. A landing is only announced to listeners
 * such as the counter; the stored amount changes through SetPendingPurpleStars or a merge.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Data;
using Brimvale.Common.Rewards;
using Brimvale.Engine;

namespace Brimvale.Desktop.StandIns;

/// <summary>There are no packs to open yet. The purple stars that were won wait for them, in the packs' own save document.</summary>
sealed class StarsKeptForPacks(IDataHandler handler, IRewardIconsService icons)
    : DataRepository<StarsKeptForPacks.PurpleStarsDailyPacksData>(handler, new()), IPurpleStarsDailyPacksService
{
    public event Action? OnPurpleStarCollected;

    public Transform? GetIconTarget() => icons.TryGetTarget(ERewardType.PurpleStar, out var counter) ? counter : null;
    public void NotifyPurpleStarCollected() => OnPurpleStarCollected?.Invoke();

    public int GetTotalDailyPackOpened() => 0;
    /// <summary>
    /// The count is dropped, so the getter above goes on returning 0.
    /// </summary>
    public void SetTotalDailyPackOpened(int count) { }
    public int GetCollectedPurpleStarsToday() => 0;
    public bool UseLooserBracket() => false;

    public int GetPendingPurpleStars() => _data.pendingPurpleStars;
    public void SetPendingPurpleStars(int amount) => Change(ref _data.pendingPurpleStars, amount);

    public sealed class PurpleStarsDailyPacksData : BaseData
    {
        public int pendingPurpleStars;

        /// <summary>
        /// Takes the larger amount, not the sum: 5 merged with 8 gives 8, and merging the same save
        /// again adds nothing.
        /// </summary>
        public override void MergeWith(BaseData data) =>
            pendingPurpleStars = Math.Max(pendingPurpleStars, ((PurpleStarsDailyPacksData)data).pendingPurpleStars);
    }
}
