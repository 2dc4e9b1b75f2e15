using Brimvale.Common.Time;

namespace Brimvale.Features.SeasonPass;

// The date lies before the season: it was wrong when the season began, or it is wrong now.
public sealed partial class SeasonPassData
{
    /// <summary>A pass that was bought on a wrong date needs some days to pay.</summary>
    static readonly TimeSpan LeastForAPass = TimeSpan.FromDays(2);

    public override bool GoBack(IDateTimeService time)
    {
        var now = time.NowBy(SeasonPassService.Clock);
        var today = SeasonPassService.SeasonOn(now);
        if (!IsRevampSeason || today >= Season) return false;

        // Wrong now, or nobody can tell: the player was not in today's season before, or has played in it on a later day than today.
        // The season stays as it is until the date is right, or for the usual 28 days.
        var left = LeftProgress.Find(each => each.Season == today);
        if (left == null || left.IsEmpty() || left.HasPointsAfter(now)) return false;

        // Wrong when it began: today's season has not ended, and goes on as it was left. A pass that was bought since goes along, with what
        // it has paid. Otherwise the other season keeps all until it comes.
        var bringsPass = PremiumTier1Unlocked && !left.PremiumTier1Unlocked;
        if (bringsPass && SeasonPassService.SeasonOn(now + LeastForAPass) > today) return false;
        LeftProgress.Remove(left);
        if (bringsPass) left.MergeWith(Current);
        else LeftProgress.Leave(Current);
        Current = left;
        return true;
    }
}
