/*
 * Holds one season's progress and merges two copies of it field by field. Statuses and the mail
 * flag keep the further state, while the start chapter and the attempts take the lower number.
 */
using System.ComponentModel.DataAnnotations;
using Brimvale.Common.BattleRush;

namespace Brimvale.Features.Events.BattleRush;

/// <summary>How far the player has come in a season.</summary>
public sealed class BattleRushLadder
{
    /// <summary>The ticks of the season's start.</summary>
    public long Start;

    [Range(0, 99999)] public int SeasonIndex;
    [Range(BattleRushData.NoChapterYet, 9999)] public int StartChapterIndex = BattleRushData.NoChapterYet;
    public List<BattleRushItemStatus> ItemStatuses = [];
    public bool WasUnclaimedRewardsSentToMail;
    public int AttemptsCount;

    /// <summary>Two copies of one season.</summary>
    public static BattleRushLadder Merge(BattleRushLadder one, BattleRushLadder other)
    {
        // Start is taken from the first copy unchecked, so both must belong to one season.
        var (longer, shorter) = one.ItemStatuses.Count >= other.ItemStatuses.Count ? (one, other) : (other, one);
        // Statuses are compared as numbers, so a later state needs a higher enum value. With lists
        // of five and three, stages 3 and 4 meet the enum's zero value and keep what the longer
        // list says.
        return new()
        {
            Start = one.Start,
            SeasonIndex = Math.Max(one.SeasonIndex, other.SeasonIndex),
            StartChapterIndex = new[] { one.StartChapterIndex, other.StartChapterIndex }
                .Where(index => index >= 0).DefaultIfEmpty(BattleRushData.NoChapterYet).Min(),
            ItemStatuses = [.. longer.ItemStatuses.Select((status, stage) =>
                (BattleRushItemStatus)Math.Max((int)status, (int)shorter.ItemStatuses.ElementAtOrDefault(stage)))],
            WasUnclaimedRewardsSentToMail = one.WasUnclaimedRewardsSentToMail || other.WasUnclaimedRewardsSentToMail,
            AttemptsCount = Math.Min(one.AttemptsCount, other.AttemptsCount),
        };
    }
}
