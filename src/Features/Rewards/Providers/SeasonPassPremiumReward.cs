/*
 * Activates the premium season pass, which counts as not owned while PremiumTier1 is locked.
 */
using Brimvale.Common.SeasonPass;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SeasonPassPremiumRewardData() : RewardData(ERewardType.SeasonPassPremium);

public sealed class SeasonPassPremiumReward(SeasonPassPremiumRewardData data, ISeasonPassService seasonPass)
    : DefinedReward<SeasonPassPremiumRewardData>(data)
{
    public override bool IsAvailable() => !seasonPass.TierIsUnlocked(SeasonPassTier.PremiumTier1);

    public override long GetDiamondsValue() => 0;

    protected override void OnClaim()
    {
        // Asked again at claim time: if the tier has been unlocked meanwhile, a warning is logged
        // and nothing is activated twice.
        if (IsAvailable()) seasonPass.ActivatePremium();
        else _log.Warning("SeasonPassPremium reward ignored: premium already active.");
    }
}
