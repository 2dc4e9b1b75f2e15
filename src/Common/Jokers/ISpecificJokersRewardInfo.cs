/*
 * Lets code holding a reward's info ask which joker type it concerns.
 */
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Jokers;

public interface ISpecificJokersRewardInfo : IRewardInfo
{
    JokerType GetJokerType();
}
