/*
 * Grants one avatar by its id. The definition asks the rewards service for the reward, whose
 * record carries that id. The claim then unlocks it in two places, among the player's profile
 * icons and in the customization service.
 */
using Brimvale.Common.Customization;
using Brimvale.Common.Players;

namespace Brimvale.Features.Rewards.Providers;

public sealed class AvatarRewardData(string avatarId) : RewardData(ERewardType.Avatar), IAvatarRewardInfo
{
    public string AvatarId = avatarId;

    public string GetAvatarID() => AvatarId;

    /// <summary>
    /// Records are equal when they name the same avatar, even if they are separate objects.
    /// </summary>
    public override bool Equals(RewardData? other) => other is AvatarRewardData same && same.AvatarId == AvatarId;
}

/// <summary>A face, both as an icon of the profile and in the wardrobe.</summary>
public sealed class AvatarReward(AvatarRewardData data, IPlayerInfoService playerInfo, ICustomizationService customization)
    : DefinedReward<AvatarRewardData>(data)
{
    /// <summary>
    /// The record is tested first because the id is read from it; without one the reward is
    /// unavailable.
    /// </summary>
    public override bool IsAvailable() => rewardData != null && !playerInfo.IsAvatarIconUnlocked(rewardData.AvatarId);

    public override long GetDiamondsValue() => 0;

    protected override void OnClaim()
    {
        playerInfo.UnlockAvatarIconId(rewardData.AvatarId);
        customization.UnlockAvatarById(rewardData.AvatarId);
    }
}

public sealed class AvatarRewardDefinition : RewardDefinition
{
    IPlayerAvatarIconDefinition _avatarIconDefinition;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateSpecificAvatarReward(_avatarIconDefinition);
    }
}
