/*
 * Shows one row of summon rewards in displays that it reuses, and staggers their entrance. Show
 * fits the number of displays to the rewards and fills them; PopIn animates those that are active,
 * so it has to come after Show.
 */
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

public sealed class UIPetsSummonResultRow : Component
{
    readonly List<UIPetSummonCopyRewardWithAmount> _rewardDisplays = [];
    Template _rewardDisplayPrefab;
    SceneObject _rewardsContainer;
    IInstantiator _instantiator;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void Show(IRewardInfo[] rewards) => _instantiator.AdjustUIItems(
        _rewardDisplays, _rewardDisplayPrefab, _rewardsContainer, rewards.Length, (display, index) => display.Display(rewards[index]));

    /// <summary>Hides the copies and brings them back one after the other.</summary>
    public void PopIn(float delay, float pause, float scaleDuration)
    {
        // Inactive displays are passed over, so they use up no pause.
        foreach (var display in _rewardDisplays.Where(display => display.Object.ActiveSelf))
        {
            // The pause is added before use, so the first copy waits for one as well: a delay of
            // 0.1 and a pause of 0.025 give 0.125, 0.15 and so on.
            display.StartAnimation(scaleDuration, delay += pause);
        }
    }
}
