/*
 * Adds one of three large pictures to the usual joker display. For a reward that isn't jokers the
 * type is null, which matches no kind, so all three are switched off.
 */
using Brimvale.Common.Jokers;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.CardPacks;

/// <summary>Jokers, with the large picture of their kind.</summary>
public sealed class UICardPackJokerReward : UISpecificJokerRewardDisplay
{
    SceneObject _defaultJoker, _epicJoker, _heroJoker;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        var type = (rewardInfo as ISpecificJokersRewardInfo)?.GetJokerType();
        _defaultJoker.SetActive(type == JokerType.Rare);
        _epicJoker.SetActive(type == JokerType.Epic);
        _heroJoker.SetActive(type == JokerType.Hero);
    }
}
