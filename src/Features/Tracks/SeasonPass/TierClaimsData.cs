namespace Brimvale.Features.SeasonPass;

/// <summary>The claims of one track in little room: all up to a mark, and a list of those beyond it.</summary>
public sealed class TierClaimsData
{
    public int fullyClaimedIndex = -1;
    public List<int> claimedIndices = [];

    /// <summary>The places that have a reward, in ascending order.</summary>
    public List<int> existingRewardsIndices = [];

    public void PopulateExistingRewards(IEnumerable<int> indices) => existingRewardsIndices = [.. indices];

    public bool IsClaimed(int index) => index <= fullyClaimedIndex || claimedIndices.Contains(index);

    public bool HasUnclaimedRewards(int unlockedCount) => existingRewardsIndices.Any(index => index < unlockedCount && !IsClaimed(index));

    /// <summary>-1 when nothing is left up to the last reward.</summary>
    public int GetFirstUnclaimedIndex()
    {
        for (var index = fullyClaimedIndex + 1; index <= existingRewardsIndices.LastOrDefault(-1); index++)
            if (!IsClaimed(index) || existingRewardsIndices.Contains(index)) return index;
        return -1;
    }

    public void RegisterClaim(int index)
    {
        if (IsClaimed(index)) return;
        claimedIndices.Add(index);
        claimedIndices.Sort();
        while (claimedIndices is [var first, ..] && first == existingRewardsIndices.FirstOrDefault(next => next > fullyClaimedIndex, -1))
        {
            fullyClaimedIndex = first;
            claimedIndices.RemoveAt(0);
        }
    }

    public void ClearClaims() => (fullyClaimedIndex, claimedIndices) = (-1, []);

    public void CopyDataFrom(TierClaimsData other) =>
        (fullyClaimedIndex, claimedIndices) = (other.fullyClaimedIndex, [.. other.claimedIndices]);
}
