/*
 * Stores whether the compensation was claimed and whether the player may still get it. The
 * repository offers only one-way changes, and merging keeps them one-way.
 */
using Brimvale.Features.Wallets;

namespace Brimvale.Features.SGearTokens;

public sealed class SGearTokensCompensationData : BaseData
{
    public bool HasClaimedCompensation;

    /// <summary>Cleared for good by the first check that fails.</summary>
    public bool IsCompensationEligible = true;

    /// <summary>
    /// The stricter answer wins on both flags: a claim on either copy counts as claimed, and a
    /// refusal on either copy stays. Otherwise a merge could allow a second grant.
    /// </summary>
    public override void MergeWith(BaseData data)
    {
        var other = Merging.Same(this, data);
        HasClaimedCompensation |= other.HasClaimedCompensation;
        IsCompensationEligible &= other.IsCompensationEligible;
    }
}

public sealed class SGearTokensCompensationRepository(IDataHandler handler, SGearTokensCompensationData data)
    : DataRepository<SGearTokensCompensationData>(handler, data)
{
    public bool HasClaimedCompensation => _data.HasClaimedCompensation;
    public bool IsCompensationEligible => _data.IsCompensationEligible;

    public void MarkCompensationAsClaimed() => Change(ref _data.HasClaimedCompensation, true);
    public void MarkCompensationAsNotEligible() => Change(ref _data.IsCompensationEligible, false);
}
