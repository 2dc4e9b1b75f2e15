using Brimvale.Common.Rewards;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.PlayerLevel;

/// <summary>In a feature's visual: the promise of a hero who is not chosen yet.</summary>
public sealed class RandomHeroDisplayer : Component
{
    RewardDefinition _reward;
    UIRewardDisplay _display;

    Container _container;

    void Construct(Container container) => _container = container;

    protected override void OnStarted()
    {
        if (_reward.GetReward(_container).FirstOrDefault() is { } reward) _display.Display(reward.GetPreview());
    }
}
