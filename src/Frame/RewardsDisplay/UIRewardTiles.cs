/*
 * Keeps a stock of tiles that only grows: missing ones are instantiated, and surplus ones are
 * switched off until a longer list needs them again.
 */
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>Fills its row or grid with one tile for each reward.</summary>
public sealed class UIRewardTiles : Component
{
    Template<UIRewardDisplay> _tile;

    readonly List<UIRewardDisplay> _tiles = [];
    IInstantiator _instantiator;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void SetRewards(IReadOnlyList<IRewardInfo> rewards)
    {
        while (_tiles.Count < rewards.Count) _tiles.Add(_instantiator.Instantiate(_tile, Object));
        foreach (var (index, tile) in _tiles.Index())
        {
            // Must come before Display, because a UIRewardDisplay throws when it is given a new
            // reward while inactive.
            tile.Object.SetActive(index < rewards.Count);
            if (index < rewards.Count) tile.Display(rewards[index]);
        }
    }
}
