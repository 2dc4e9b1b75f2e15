/*
 * Rewards that name one frame or one avatar by its id.
 */
namespace Brimvale.Common.Rewards;

public interface IFrameRewardInfo : IRewardInfo
{
    string GetFrameId();
}

public interface IAvatarRewardInfo : IRewardInfo
{
    string GetAvatarID();
}
