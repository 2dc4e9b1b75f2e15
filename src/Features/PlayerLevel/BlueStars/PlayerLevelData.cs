/*
 * Stores level progress, and merges two saves by taking the further value of each field on its
 * own, so the result can combine both.
 */
using Brimvale.Features.Wallets;

namespace Brimvale.Features.BlueStars;

public sealed class PlayerLevelData : BaseData
{
    public int CurrentLevel;
    public int LastSeenLevel;

    /// <summary>The level whose chest opens next; level 0 has none.</summary>
    public int OpenedRewards = 1;

    public bool HasShownOnboarding;

    public override void MergeWith(BaseData data)
    {
        var other = Merging.Same(this, data);
        CurrentLevel = Math.Max(CurrentLevel, other.CurrentLevel);
        LastSeenLevel = Math.Max(LastSeenLevel, other.LastSeenLevel);
        // A chest opened in either copy counts as opened, so merging does not offer it again.
        OpenedRewards = Math.Max(OpenedRewards, other.OpenedRewards);
        HasShownOnboarding |= other.HasShownOnboarding;
    }
}
