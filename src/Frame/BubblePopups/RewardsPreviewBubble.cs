/*
 * Fills a bubble with one tile for each reward, from a pool that grows to the largest number shown
 * so far. Show reuses tiles by position, adds one when the pool runs out and switches off those
 * left over. Construct has to run first.
 */
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.BubblePopups;

/// <summary>Shows what a chest or offer holds, one tile for each reward.</summary>
public sealed class RewardsPreviewBubble : BaseBubble
{
    readonly List<UIRewardDisplay> _rewardDisplays = [];
    Template<UIRewardDisplay>? _rewardPrefab;
    SceneObject _rewardsContainer;
    IInstantiator _instantiator;
    ContentCatalog _catalog;

    void Construct(IInstantiator instantiator, ContentCatalog catalog)
    {
        _instantiator = instantiator;
        _catalog = catalog;
    }

    public void Show(IEnumerable<IRewardInfo> rewards)
    {
        _rewardPrefab ??= _catalog.Template<UIRewardDisplay>("reward-display");
        var count = 0;
        foreach (var reward in rewards)
        {
            // With 2 tiles and 3 rewards, the third pass finds count at 2, the size of the list,
            // and adds a tile.
            if (count == _rewardDisplays.Count) _rewardDisplays.Add(_instantiator.Instantiate(_rewardPrefab, _rewardsContainer));
            _rewardDisplays[count].Object.SetActive(true);
            _rewardDisplays[count++].Display(reward);
        }
        foreach (var surplus in _rewardDisplays.Skip(count)) surplus.Object.SetActive(false);
    }
}
